/*
 * Checks how an intake moves between the UTC day under which it is kept and the day on her own
 * calendar for which it counts.
 */
import { dayOfIntake, doseTakenNow, intakeDays, medicationDay } from '@ambrel/domain';

const MONDAY = '2024-03-11'; // the day after America's clocks have changed

test.each([
  ['2026-03-10T02:00:00Z', '2026-03-10'], // still the 9th in Los Angeles
  ['2026-03-09T23:30:00Z', '2026-03-09'], // already the 10th in Berlin
])('an intake at %s belongs to %s everywhere', (instant, day) => {
  expect(medicationDay(new Date(instant))).toBe(day);
});

it.each([0, 8, 16, 23])('a dose taken at %i:30 counts for that day on her own calendar', (hour) => {
  // Built from local parts, the moment lies on Monday in whatever time zone the tests run, while
  // its UTC day may be the one before or after.
  const moment = new Date(2024, 2, 11, hour, 30);
  const date = medicationDay(moment);
  expect(dayOfIntake({ date, takenAt: moment.toISOString() })).toBe(MONDAY);

  const { from, to } = intakeDays({ from: MONDAY, to: MONDAY });
  expect(from <= date && date <= to).toBe(true);
});

it('an intake that she wrote down for another day stays with that day', () => {
  expect(dayOfIntake({ date: '2024-03-05', takenAt: '2024-03-11T12:00:00.000Z' })).toBe('2024-03-05');
  expect(dayOfIntake({ date: '2024-03-05' })).toBe('2024-03-05');
});

it.each([0, 8, 16, 23])('a reminder of Sunday, answered on Monday at %i:30, ticks off Sunday', (hour) => {
  // The clock is faked because doseTakenNow reads it itself. At 0:30 east of Greenwich the UTC day
  // is still Sunday, so a dose with its time would count for Monday.
  jest.useFakeTimers({ now: new Date(2024, 2, 11, hour, 30) });
  expect(dayOfIntake(doseTakenNow('2024-03-10'))).toBe('2024-03-10');
  expect(dayOfIntake(doseTakenNow())).toBe(MONDAY);
  jest.useRealTimers();
});
