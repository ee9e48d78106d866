// Day arithmetic on the text of calendar days. The service serves people in every time zone at once, so it never asks
// for its own machine's calendar.

const DAY_MS = 86_400_000;

export const addToDay = (day: string, days: number): string =>
  new Date(Date.parse(`${day}T00:00:00Z`) + days * DAY_MS).toISOString().slice(0, 10);

export const daysFrom = (start: string, end: string): number =>
  (Date.parse(`${end}T00:00:00Z`) - Date.parse(`${start}T00:00:00Z`)) / DAY_MS;

/** Every day from the first to the last, both included. */
export const eachDay = (start: string, end: string): string[] =>
  Array.from({ length: Math.max(daysFrom(start, end) + 1, 0) }, (_, index) => addToDay(start, index));

export const isRealDay = (day: string): boolean => {
  const time = Date.parse(`${day}T00:00:00Z`);
  return /^\d{4}-\d{2}-\d{2}$/.test(day) && !Number.isNaN(time) && addToDay(day, 0) === day;
};

/** The calendar day of an instant in a time zone. */
export function dayIn(timeZone: string, instant: Date): string {
  const options = { timeZone, year: 'numeric', month: '2-digit', day: '2-digit' } as const;
  try {
    return new Intl.DateTimeFormat('en-CA', options).format(instant);
  } catch {
    return new Intl.DateTimeFormat('en-CA', { ...options, timeZone: 'UTC' }).format(instant);
  }
}
