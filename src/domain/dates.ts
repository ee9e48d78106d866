import { t } from '@/texts';

// A calendar day is text such as "2024-03-09" and means that day of the device's own calendar. `new Date(text)` and
// `toISOString()` speak of UTC and name the wrong day for half of the world.

const DAY_MS = 24 * 60 * 60 * 1000;

/** The local calendar day of a point in time. */
export function formatDate(date: Date): string {
  const month = String(date.getMonth() + 1).padStart(2, '0');
  const day = String(date.getDate()).padStart(2, '0');
  return `${date.getFullYear()}-${month}-${day}`;
}

export function formatDisplayDate({ dateStr, locale = 'en' }: { dateStr: string; locale?: string }): string {
  return localMidnight(dateStr).toLocaleDateString(locale, {
    month: 'short',
    day: 'numeric',
    year: 'numeric',
  });
}

export function addDays(date: Date, days: number): Date {
  const shifted = new Date(date);
  shifted.setDate(shifted.getDate() + days);
  return shifted;
}

/** Calendar days from one date to another. A day on which the clocks change counts like any other. */
export function daysBetween(from: Date, to: Date): number {
  return (utcMidnight(to) - utcMidnight(from)) / DAY_MS;
}

interface RelativeDate {
  targetDate: string | Date;
  now?: Date;
  locale?: string;
}

/** "tomorrow", "in 5 days", "Mar 17": when a day is, seen from now. */
export function formatRelativeDate({ targetDate, now = new Date(), locale }: RelativeDate): string {
  const language = locale || 'en';
  const target = typeof targetDate === 'string' ? localMidnight(targetDate) : targetDate;
  const days = daysBetween(now, target);

  if (days === 0) return t(language, 'dates.today');
  if (days === 1) return t(language, 'dates.tomorrow');
  if (days === -1) return t(language, 'dates.yesterday');
  if (days > 0 && days <= 7) return t(language, 'dates.inDays', { count: days });
  if (days < 0 && days >= -7) return t(language, 'dates.daysAgo', { count: -days });

  const isThisYear = target.getFullYear() === now.getFullYear();
  return target.toLocaleDateString(language, {
    month: 'short',
    day: 'numeric',
    year: isThisYear ? undefined : 'numeric',
  });
}

/** The start of a calendar day on this device. Not part of the package: callers outside have the helpers above. */
export function localMidnight(day: string): Date {
  const [year = 0, month = 1, date = 1] = day.slice(0, 10).split('-').map(Number);
  return new Date(year, month - 1, date);
}

function utcMidnight(date: Date): number {
  return Date.UTC(date.getFullYear(), date.getMonth(), date.getDate());
}
