import { t, type TextKey } from '@ambrel/domain';

import { currentLocale } from '@/i18n';
import { showNotification } from '@/platform/notifications';

/** Answers her under the title of what she has pressed. It takes the place of a notification with the same id. */
export async function reply(id: string, title: string | null, text: TextKey): Promise<void> {
  const body = t(await currentLocale(), text);
  await showNotification(id, { title: title || 'Ambrel', body, category: null, data: {} });
}
