import { Linking } from 'react-native';
import * as WebBrowser from 'expo-web-browser';

import { APP_ADDRESS } from './appAddress';

const OUTSIDE_ADDRESS = /^(https?:\/\/|mailto:)/i;

/**
 * Opens an address outside the app, whoever wrote it: an article, the assistant, a source. So it goes to web pages and
 * mails only, never into another app's commands or this phone's files. Where nothing can open it, nothing happens.
 */
export function openLink(url: string | null | undefined): void {
  if (url && OUTSIDE_ADDRESS.test(url)) Linking.openURL(url).catch(() => {});
}

/** Opens an address of our own service in the app that it belongs to. False when that app isn't there. */
export async function openAppLink(url: string | null | undefined): Promise<boolean> {
  if (!url || !APP_ADDRESS.test(url)) return false;
  try {
    await Linking.openURL(url);
    return true;
  } catch {
    return false;
  }
}

/** Shows a web page over the app, and waits until it is open or, where the phone tells, closed. */
export async function openWebPage(url: string): Promise<void> {
  if (!/^https?:\/\//i.test(url)) throw new Error('Not a web page');
  await WebBrowser.openBrowserAsync(url);
}
