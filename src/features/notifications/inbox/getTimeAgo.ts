import { dateInWords } from '@ambrel/domain';

import type { I18nContextValue } from '@/i18n';

/** How long ago it was, and from a week on the date, as the phone writes dates. */
export function getTimeAgo(createdAt: string, t: I18nContextValue['t']): string {
  const created = new Date(createdAt);
  const minutes = Math.floor((Date.now() - created.getTime()) / 60_000);
  const hours = Math.floor(minutes / 60);
  const days = Math.floor(hours / 24);

  if (minutes < 1) return t('time.justNow');
  if (minutes < 60) return t('time.minutesAgo', { min: minutes });
  if (hours < 24) return t('time.hoursAgo', { hr: hours });
  if (days < 7) return t('time.daysAgo', { day: days });
  return dateInWords(created);
}
