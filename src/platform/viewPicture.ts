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
  return { uri: path.includes('://') ? path : `file://${path}`, name, type: 'image/png' };
}
