import { splitDisclaimer } from './splitDisclaimer';

test.each([
  ['\n\n> One\n>two\n\nText', 'One\ntwo', 'Text'],
  [' > A line with a blank\nText', null, ' > A line with a blank\nText'],
  ['>\n>\nText', '', 'Text'],
  ['> All of it', 'All of it', ''],
  ['> First\n\n> Second', 'First', '> Second'],
])('%j begins with the disclaimer %j', (content, disclaimer, body) => {
  expect(splitDisclaimer(content)).toEqual({ disclaimer, body });
});
