/*
 * Covers the match between weeks and slugs, and the rounding of weights.
 */
import { formatWeight, weeksOf } from './pregnancyWeeks';

test('a week leads to the last article that names it', () => {
  // The first two both name week 5, and the later one wins. Week 43 lies beyond the last
  // trimester, and the last slug names no week.
  const slugs = ['pregnancy-week-05', 'de-pregnancy-week-5-new', 'pregnancy-week-43', 'about-hormones'];
  const weeks = weeksOf(
    1,
    slugs.map((slug) => ({ slug })),
  );
  expect(weeks).toHaveLength(13);
  expect(weeks.filter(({ slug }) => slug)).toEqual([
    expect.objectContaining({ week: 5, slug: 'de-pregnancy-week-5-new' }),
  ]);
  expect(weeksOf(3, []).at(-1)).toMatchObject({ week: 42, slug: undefined });
});

test.each([
  [0.04, '0.04 g'],
  [875, '875 g'],
  [1005, '1.0 kg'],
  [1150, '1.1 kg'], // as the division has it, a little under 1.15
])('%i grams read "%s"', (grams, text) => {
  expect(formatWeight(grams)).toBe(text);
});
