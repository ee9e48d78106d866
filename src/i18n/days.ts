import { dateInWords, dateOfDay, type Locale } from '@ambrel/domain';

interface ShownDay {
  day: string;
  locale: Locale;
}

/** "Mar 5", in the order of the language. */
export function formatShortDay({ day, locale }: ShownDay): string {
  return dateInWords(dateOfDay(day), locale, { month: 'short', day: 'numeric' });
}
