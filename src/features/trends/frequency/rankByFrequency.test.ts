/*
 * Checks the ranking with letters as types.
 */
import { rankByFrequency } from './rankByFrequency';

it('puts the most frequent first, of equals the one met first, and ends after six', () => {
  // E and F occur once too, but come seventh and eighth.
  const entries = [...'HCCHXABDEFX'].map((type) => ({ type }));
  const ranked = rankByFrequency(entries).map(({ type, count }) => `${type}${count}`);
  expect(ranked).toEqual(['H2', 'C2', 'X2', 'A1', 'B1', 'D1']);
});
