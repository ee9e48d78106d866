/*
 * Turns names in several scripts into stored slugs; an emoji, which has no letters, stays as it
 * is.
 */
import { logOptionSlug } from '@ambrel/domain';

test.each([
  ['Ear ache', 'EAR_ACHE'],
  ['  (stiff) neck! ', 'STIFF_NECK'],
  ['Боль в ухе', 'БОЛЬ_В_УХЕ'],
  ['कान का दर्द', 'कान_का_दर्द'],
  ['🤯', '🤯'],
])('"%s" is stored as %s', (name, slug) => {
  expect(logOptionSlug(name)).toBe(slug);
});
