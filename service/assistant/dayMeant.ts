import { addToDay, isRealDay } from '@ambrel/domain';

const WEEKDAYS = ['sunday', 'monday', 'tuesday', 'wednesday', 'thursday', 'friday', 'saturday'];
const MONTHS = ['jan', 'feb', 'mar', 'apr', 'may', 'jun', 'jul', 'aug', 'sep', 'oct', 'nov', 'dec'];
const NUMBERS = ['zero', 'one', 'two', 'three', 'four', 'five', 'six', 'seven'];

const WEEKDAY = new RegExp(`\\b(?:on|last|since) (${WEEKDAYS.join('|')})\\b`);
const MONTH = `(${MONTHS.join('|')})[a-z]*`;
const DATE = new RegExp(
  `\\b(?:${MONTH} (\\d{1,2})(?:st|nd|rd|th)?|(\\d{1,2})(?:st|nd|rd|th)? (?:of )?${MONTH})\\b`,
);
const DAYS_AGO = new RegExp(`\\b(\\d{1,2}|a|${NUMBERS.join('|')}) days? ago\\b`);

/** The day that a part of a sentence speaks of, seen from today. Nothing when it names none that has been. */
export function dayMeant(text: string, today: string): string | undefined {
  const written = /\b\d{4}-\d{2}-\d{2}\b/.exec(text)?.[0];
  if (written && isRealDay(written) && written <= today) return written;
  if (/\bday before yesterday\b/.test(text)) return addToDay(today, -2);
  if (/\byesterday\b/.test(text)) return addToDay(today, -1);
  if (/\b(today|tonight|this (morning|afternoon|evening))\b/.test(text)) return today;

  const ago = DAYS_AGO.exec(text)?.[1];
  if (ago) return addToDay(today, -numberOf(ago));

  const weekday = WEEKDAY.exec(text)?.[1];
  if (weekday) return addToDay(today, -daysSince(WEEKDAYS.indexOf(weekday), today));

  const date = DATE.exec(text);
  return date ? lastDate((date[1] ?? date[4])!, Number(date[2] ?? date[3]), today) : undefined;
}

const numberOf = (word: string): number =>
  word === 'a' ? 1 : NUMBERS.includes(word) ? NUMBERS.indexOf(word) : Number(word);

/** "On Monday", said on a Monday, means the one a week ago. */
const daysSince = (weekday: number, today: string): number =>
  ((new Date(`${today}T00:00:00Z`).getUTCDay() - weekday + 6) % 7) + 1;

/** A date without a year is the last one that has been. */
function lastDate(month: string, day: number, today: string): string | undefined {
  const rest = `${String(MONTHS.indexOf(month) + 1).padStart(2, '0')}-${String(day).padStart(2, '0')}`;
  const thisYear = Number(today.slice(0, 4));
  return [thisYear, thisYear - 1]
    .map((year) => `${year}-${rest}`)
    .find((date) => isRealDay(date) && date <= today);
}
