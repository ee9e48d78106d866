import type { Locale } from '@ambrel/domain';

/**
 * The local midnight of a calendar day. Only the first ten characters count: some records carry a time behind the day,
 * which must not move it.
 */
export function dateOfDay(day: string): Date {
  const [year = 0, month = 1, date = 1] = day.slice(0, 10).split('-').map(Number);
  return new Date(year, month - 1, date);
}

interface ShownDay {
  day: string;
  locale: Locale;
}

/** "Mar 5", in the order of the language. */
export function formatShortDay({ day, locale }: ShownDay): string {
  return dateOfDay(day).toLocaleDateString(locale, { month: 'short', day: 'numeric' });
}
