import { formatResult } from './toolResult';

test.each([
  ['Logged for 2026-03-09: headache. Log ID: abc-1', 'headache'],
  ['Logged for 2026-03-08: headache. log id: abc-1', '2026-03-08: headache'],
  ['Logged for 2026-03-09:', 'Logged for 2026-03-09:'],
  ['. Log ID: abc-1', '. Log ID: abc-1'],
])('%s reads "%s" on March 9', (result, text) => {
  expect(formatResult(result, '2026-03-09')).toBe(text);
});
