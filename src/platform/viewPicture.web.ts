import type { RefObject } from 'react';
import type { View } from 'react-native';

import type { LocalFile } from './localFile';

/** What a view shows, as a picture. What paints it is large, and loads when it is first needed. */
export async function captureView(view: RefObject<View | null>, name: string): Promise<LocalFile> {
  const { captureRef } = await import('react-native-view-shot');
  const uri = await captureRef(view, { format: 'png', quality: 1, result: 'data-uri' });
  return { uri, name, type: 'image/png' };
}
