import type { TextKey } from '@/texts';
import { addToDay, eachDay } from './dates';

/** Months count from 0, weekdays from Sunday. */
export interface Month {
  year: number;
  month: number;
}

interface MonthOfGrid extends Month {
  /** Of the first column. Monday unless it is given. */
  firstDayOfWeek?: number;
}

const MONDAY = 1;

export const firstDayOf = ({ year, month }: Month) => `${year}-${String(month + 1).padStart(2, '0')}-01`;

/** The month that lies so many months after another, or before it. */
export function shiftMonth({ year, month }: Month, months: number): Month {
  const index = year * 12 + month + months;
  return { year: Math.floor(index / 12), month: ((index % 12) + 12) % 12 };
}

export const monthOfDay = (day: string): Month => ({
  year: Number(day.slice(0, 4)),
  month: Number(day.slice(5, 7)) - 1,
});

export const isSameMonth = (one: Month, other: Month) => one.year === other.year && one.month === other.month;

export function getMonthDays(month: Month): string[] {
  return eachDay(firstDayOf(month), addToDay(firstDayOf(shiftMonth(month, 1)), -1));
}

/** How many cells stand before the first day of the month. */
export function getStartPadding({ year, month, firstDayOfWeek = MONDAY }: MonthOfGrid): number {
  return (new Date(Date.UTC(year, month, 1)).getUTCDay() - firstDayOfWeek + 7) % 7;
}

export function getLeadingDates(month: MonthOfGrid): string[] {
  const first = firstDayOf(month);
  return eachDay(addToDay(first, -getStartPadding(month)), addToDay(first, -1));
}

export function getTrailingDates(month: MonthOfGrid): string[] {
  const cells = getStartPadding(month) + getMonthDays(month).length;
  const next = firstDayOf(shiftMonth(month, 1));
  return eachDay(next, addToDay(next, ((7 - (cells % 7)) % 7) - 1));
}

/** What a grid asks for: its cells, and the day before the first of them, which tells whether a bleeding goes on. */
export function rangeOfGrid(month: MonthOfGrid): { startDate: string; endDate: string } {
  const days = [...getLeadingDates(month), ...getMonthDays(month), ...getTrailingDates(month)];
  return { startDate: addToDay(days[0]!, -1), endDate: days.at(-1)! };
}

const WEEKDAY_KEYS = [
  'calendar.weekdays.sun',
  'calendar.weekdays.mon',
  'calendar.weekdays.tue',
  'calendar.weekdays.wed',
  'calendar.weekdays.thu',
  'calendar.weekdays.fri',
  'calendar.weekdays.sat',
] as const satisfies TextKey[];

export function getWeekdayKeys(firstDayOfWeek = MONDAY): TextKey[] {
  return [...WEEKDAY_KEYS.slice(firstDayOfWeek), ...WEEKDAY_KEYS.slice(0, firstDayOfWeek)];
}

/** The days of whole weeks, in rows of seven. */
export const inWeeks = (days: string[]): string[][] =>
  Array.from({ length: days.length / 7 }, (_none, week) => days.slice(week * 7, week * 7 + 7));
