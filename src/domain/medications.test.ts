import { medicationDay } from '@ambrel/domain';

test.each([
  ['2026-03-10T02:00:00Z', '2026-03-10'], // still the 9th in Los Angeles
  ['2026-03-09T23:30:00Z', '2026-03-09'], // already the 10th in Berlin
])('an intake at %s belongs to %s everywhere', (instant, day) => {
  expect(medicationDay(new Date(instant))).toBe(day);
});
