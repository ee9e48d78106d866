/*
 * Checks how the opening quote is taken off and how the rest is cut into sections.
 */
import { inSections, splitDisclaimer } from './splitDisclaimer';

// A bare ">" gives an empty disclaimer, while no quote at all gives null and leaves the content
// untouched, leading blanks included.
test.each([
  ['\n\n> One\n>two\n\nText', 'One\ntwo', 'Text'],
  [' > A line with a blank\nText', null, ' > A line with a blank\nText'],
  ['>\n>\nText', '', 'Text'],
  ['> All of it', 'All of it', ''],
  ['> First\n\n> Second', 'First', '> Second'],
])('%j begins with the disclaimer %j', (content, disclaimer, body) => {
  expect(splitDisclaimer(content)).toEqual({ disclaimer, body });
});

it('cuts an article at its headings, and no block of code', () => {
  const code = '```\n# a comment\n```';
  expect(inSections(`Intro\n\n# One\n${code}\n## Two\nEnd`)).toEqual([
    'Intro\n',
    `# One\n${code}`,
    '## Two\nEnd',
  ]);
});
