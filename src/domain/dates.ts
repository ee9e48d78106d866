import { t } from '@/texts';

// A calendar day is text such as "2024-03-09" and means that day of the device's own calendar. `new Date(text)` and
// `toISOString()` speak of UTC and name the wrong day for half of the world.
//
// Reckon with the texts wherever days are all there is: they know no clock and no time zone, so that an hour that is
// skipped in spring can't shift them. Some records carry a time behind the day, which never counts.

const MINUTE_MS = 60 * 1000;
const DAY_MS = 24 * 60 * MINUTE_MS;

/** The day that lies so many days after another, or before it. */
export const addToDay = (day: string, days: number): string => dayAt(dayTime(day) + days * DAY_MS);

/** The days from one day to another: 1 from today to tomorrow, -1 from today to yesterday. */
export function daysFrom(start: string, end: string): number {
  return (dayTime(end) - dayTime(start)) / DAY_MS;
}

/** Every day from the first to the last, both included. */
export function eachDay(start: string, end: string): string[] {
  const first = dayTime(start);
  return Array.from({ length: Math.max(daysFrom(start, end) + 1, 0) }, (_, index) =>
    dayAt(first + index * DAY_MS),
  );
}

/** Whether a text from outside is a calendar day: neither the 30th of February nor a day with something behind it. */
export function isRealDay(text: string): boolean {
  return /^\d{4}-\d{2}-\d{2}$/.test(text) && !Number.isNaN(dayTime(text)) && addToDay(text, 0) === text;
}

/** A number for each day, a day's milliseconds apart. It is no moment of anyone's day. */
function dayTime(day: string): number {
  return Date.parse(`${day.slice(0, 10)}T00:00:00Z`);
}

const dayAt = (time: number): string => new Date(time).toISOString().slice(0, 10);

/** The start of a calendar day on this device: for date pickers and for writing the day in words. */
export function dateOfDay(day: string): Date {
  const [year = 0, month = 1, date = 1] = day.slice(0, 10).split('-').map(Number);
  return new Date(year, month - 1, date);
}

/** The local calendar day of a point in time. */
export function formatDate(date: Date): string {
  const month = String(date.getMonth() + 1).padStart(2, '0');
  const day = String(date.getDate()).padStart(2, '0');
  return `${date.getFullYear()}-${month}-${day}`;
}

/**
 * A date or a time as a language writes it; without a language, as the phone does. Left to themselves, phones from Saudi
 * Arabia, Thailand or Iran would name the months and years of their own calendars.
 */
export function dateInWords(date: Date, locale?: string, form?: Intl.DateTimeFormatOptions): string {
  const name = JSON.stringify([locale, form]);
  const formatter =
    formatters.get(name) ??
    new Intl.DateTimeFormat(locale, { ...form, calendar: 'gregory', timeZone: 'UTC' });
  formatters.set(name, formatter);
  return formatter.format(date.getTime() - date.getTimezoneOffset() * MINUTE_MS);
}

/**
 * Making one takes longer than writing the dates of a month with it. They know no time zone but UTC, and are given her
 * clock's time as if it were that: she may travel while the app is open.
 */
const formatters = new Map<string, Intl.DateTimeFormat>();

export function formatDisplayDate({ dateStr, locale = 'en' }: { dateStr: string; locale?: string }): string {
  return dateInWords(dateOfDay(dateStr), locale, { month: 'short', day: 'numeric', year: 'numeric' });
}

export function addDays(date: Date, days: number): Date {
  const shifted = new Date(date);
  shifted.setDate(shifted.getDate() + days);
  return shifted;
}

/** Calendar days from one date to another. A day on which the clocks change counts like any other. */
export function daysBetween(from: Date, to: Date): number {
  return daysFrom(formatDate(from), formatDate(to));
}

interface RelativeDate {
  targetDate: string | Date;
  now?: Date;
  locale?: string;
}

/** "tomorrow", "in 5 days", "Mar 17": when a day is, seen from now. */
export function formatRelativeDate({ targetDate, now = new Date(), locale }: RelativeDate): string {
  const language = locale || 'en';
  const target = typeof targetDate === 'string' ? dateOfDay(targetDate) : targetDate;
  const days = daysBetween(now, target);

  if (days === 0) return t(language, 'dates.today');
  if (days === 1) return t(language, 'dates.tomorrow');
  if (days === -1) return t(language, 'dates.yesterday');
  if (days > 0 && days <= 7) return t(language, 'dates.inDays', { count: days });
  if (days < 0 && days >= -7) return t(language, 'dates.daysAgo', { count: -days });

  const isThisYear = target.getFullYear() === now.getFullYear();
  return dateInWords(target, language, {
    month: 'short',
    day: 'numeric',
    year: isThisYear ? undefined : 'numeric',
  });
}
