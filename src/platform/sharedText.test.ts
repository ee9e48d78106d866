/*
 * Checks that a link goes on a line of its own only when the message lacks it.
 */
import { withLink } from './sharedText';

const url = 'https://example.com/a';

it.each([
  ['Read this', url, `Read this\n${url}`],
  [`Read ${url} today`, url, `Read ${url} today`],
  ['Read this', undefined, 'Read this'],
])('%j with %s', (message, link, shared) => {
  expect(withLink({ message, url: link })).toBe(shared);
});
