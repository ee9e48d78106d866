import { Linking } from 'react-native';

/** Opens an address outside the app. Where nothing can open it, nothing happens. */
export function openLink(url: string | null | undefined): void {
  if (url) Linking.openURL(url).catch(() => {});
}
