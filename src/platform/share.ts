import { Share } from 'react-native';

import { withLink, type SharedText } from './sharedText';

export type { SharedText } from './sharedText';

/**
 * Hands a text to an app that she chooses. Fails when the phone can't; that she changes her mind is no failure.
 * Android takes no separate address, so the link goes along in the message.
 */
export async function share(text: SharedText): Promise<void> {
  await Share.share({ title: text.title, message: withLink(text) }, { dialogTitle: text.title });
}
