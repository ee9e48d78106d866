import { copyText } from './clipboard';
import { withLink, type SharedText } from './sharedText';

export type { SharedText } from './sharedText';

/** Where the browser has nothing to share with, the text lies in the clipboard afterwards. */
export async function share(text: SharedText): Promise<void> {
  if (!navigator.share) return copyText(withLink(text));
  try {
    await navigator.share({ title: text.title, text: withLink(text) });
  } catch (error) {
    if ((error as Error).name !== 'AbortError') throw error; // she changed her mind
  }
}
