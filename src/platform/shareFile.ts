import * as Sharing from 'expo-sharing';
import Share from 'react-native-share';

import type { LocalFile } from './localFile';

export const canShareFiles = (): Promise<boolean> => Sharing.isAvailableAsync();

/** Hands a file to an app that she chooses, and waits until she has chosen. Fails when the phone can't. */
export const shareFile = ({ uri, type }: LocalFile): Promise<void> =>
  Sharing.shareAsync(uri, { mimeType: type });

/** Hands on a picture together with a message, which sharing a file alone can't. */
export async function sharePicture({ uri, type }: LocalFile, message: string): Promise<void> {
  await Share.open({ url: uri, type, message, failOnCancel: false });
}
