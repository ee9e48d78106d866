/*
 * Checks reckoning with calendar days in both forms, as Date objects and as texts, and the way
 * from one to the other. Dates are built from local parts or from texts without a zone, so the
 * expected days hold wherever the tests run.
 */
import {
  addDays,
  addToDay,
  dateInWords,
  dateOfDay,
  daysBetween,
  daysFrom,
  eachDay,
  formatDate,
  formatDisplayDate,
  formatRelativeDate,
  isRealDay,
} from '@ambrel/domain';

test('a date becomes the local calendar day, late in the evening too', () => {
  expect(formatDate(new Date(2024, 2, 9, 23, 30))).toBe('2024-03-09');
});

// A time without a zone is read as local, so the rows about changing clocks meet a short day only
// when the tests run in such a zone. There, 23 hours divided by 24 would give less than 1.
test.each([
  ['2026-03-29T00:00', '2026-03-30T00:00', 1], // clocks go forward in Berlin: a day of 23 hours
  ['2026-03-08T00:00', '2026-03-09T00:00', 1], // and in Los Angeles
  ['2026-03-09T23:59', '2026-03-10T00:01', 1], // two minutes apart, but two dates
  ['2026-03-10T08:00', '2026-03-01T20:00', -9],
])('from %s to %s it is %d calendar days', (from, to, days) => {
  expect(daysBetween(new Date(from), new Date(to))).toBe(days);
});

test('adding days rolls over months, keeps the time of day and leaves the date itself alone', () => {
  const date = new Date(2024, 0, 31, 7, 15);
  expect(addDays(date, 1)).toEqual(new Date(2024, 1, 1, 7, 15));
  expect(addDays(new Date(2024, 2, 1), -1)).toEqual(new Date(2024, 1, 29));
  // setDate changes the object it is called on, so this fails if addDays stops working on a copy.
  expect(date).toEqual(new Date(2024, 0, 31, 7, 15));
});

// Seven days is the last distance told in words: the 16th is 7 days off, the 17th is 8 and gets a
// date. The year appears only when it differs from that of now.
test.each([
  ['2024-03-09', 'today'],
  ['2024-03-10', 'tomorrow'], // as UTC midnight this would still be today in America
  ['2024-03-08', 'yesterday'],
  ['2024-03-16', 'in 7 days'],
  ['2024-03-17', 'Mar 17'],
  ['2024-03-02', '7 days ago'],
  ['2023-12-31', 'Dec 31, 2023'],
])('seen from 9 March 2024, %s is "%s"', (targetDate, text) => {
  expect(formatRelativeDate({ targetDate, now: new Date(2024, 2, 9, 12), locale: '' })).toBe(text);
});

test('a calendar day is shown as that day in every time zone', () => {
  expect(formatDisplayDate({ dateStr: '2024-03-09' })).toBe('Mar 9, 2024');
});

// These locales have calendars of their own that count other years. Latin digits are asked for
// because the test looks for "2026" as text.
it.each(['ar-SA', 'fa-IR', 'th-TH'])('names the same year on a phone set to %s', (locale) => {
  const form = { year: 'numeric', numberingSystem: 'latn' } as const;
  expect(dateInWords(new Date(2026, 2, 9), locale, form)).toContain('2026');
});

it.each([
  ['2026-03-28', '2026-03-30', 2], // over the nights on which Berlin and Los Angeles change their clocks
  ['2026-11-02', '2026-10-31', -2],
  ['2024-02-28T00:00:00.000Z', '2024-03-01T23:59:59.999Z', 2], // some records carry a time behind the day
])('counts from %s to %s and back by the texts alone', (start, end, days) => {
  expect(daysFrom(start, end)).toBe(days);
  expect(addToDay(start, days)).toBe(end.slice(0, 10));
  // Through a local Date and back, a day must come out as the same text.
  expect(formatDate(dateOfDay(end))).toBe(end.slice(0, 10));
});

it('names every day of a span once, and none of a span that ends before it starts', () => {
  expect(eachDay('2026-12-30', '2027-01-01')).toEqual(['2026-12-30', '2026-12-31', '2027-01-01']);
  // The distance is -2, and -2 + 1 is raised to a length of 0.
  expect(eachDay('2027-01-01', '2026-12-30')).toEqual([]);
});

it('accepts only texts that name a day that exists', () => {
  // The pattern turns away the last three and month 13 is no number. A 29 February that doesn't
  // exist may be read as 1 March, which then differs from the text.
  const texts = ['2024-02-29', '2026-02-29', '2026-13-01', '2026-03-09T00:00:00Z', '9 March', ''];
  expect(texts.filter(isRealDay)).toEqual(['2024-02-29']);
});
