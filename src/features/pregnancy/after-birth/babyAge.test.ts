import { babyAgeInDays } from './babyAge';

it.each([
  ['2026-03-08', '2026-03-08', 0],
  ['2026-03-08', '2026-03-22', 14], // the clocks went forward in between
  ['2026-03-08T00:00:00.000Z', '2026-03-22', 14], // still the 8th, wherever she lives
  ['2026-03-09', '2026-03-08', -1],
])('counts calendar days from %s to %s', (birthDate, today, days) => {
  expect(babyAgeInDays({ id: 'emil', birthDate }, today)).toBe(days);
});
