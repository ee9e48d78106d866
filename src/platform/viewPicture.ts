import { File, Paths } from 'expo-file-system';
import type { RefObject } from 'react';
import type { View } from 'react-native';
import { captureRef } from 'react-native-view-shot';

import type { LocalFile } from './localFile';

/**
 * What a view shows, as a picture in a temporary file. The view needs `collapsable={false}`, or Android may have no view
 * of its own for it.
 */
export async function captureView(view: RefObject<View | null>, name: string): Promise<LocalFile> {
  const path = await captureRef(view, { format: 'png', quality: 1, result: 'tmpfile' });
  // The library may choose the outer storage, from where the picture can't be shared and where it stays after a sign-out.
  const picture = new File(Paths.cache, name);
  await new File(path.includes('://') ? path : `file://${path}`).move(picture, { overwrite: true });
  return { uri: picture.uri, name, type: 'image/png' };
}
