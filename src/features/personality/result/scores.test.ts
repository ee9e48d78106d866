/*
 * Checks the shared link for full, rounded, incomplete and absent scores.
 */
import type { MbtiResult } from '@ambrel/api-client';

import { buildShareUrl } from './scores';

/**
 * Left shares: E 3 of 10 is 30, S 1 of 4 is 25, T 8 of 10 is 80, and J 0 of 0 falls back to 50.
 */
const scores = { E: 3, I: 7, S: 1, N: 3, T: 8, F: 2, J: 0, P: 0 };

test.each([
  ['four pairs', { type: 'INTJ', scores }, '/mbti/INTJ?s=E30-S25-T80-J50'],
  [
    'half a percent, which goes up',
    { type: 'INTJ', scores: { ...scores, E: 1 } },
    '/mbti/INTJ?s=E13-S25-T80-J50',
  ],
  ['a missing letter', { type: 'INTJ', scores: { ...scores, N: undefined } }, '/mbti/INTJ?s=E30-S50-T80-J50'],
  ['no scores', { type: 'INTJ' }, '/mbti/INTJ'],
])('the link of a result with %s', (_name, result, path) => {
  expect(buildShareUrl(result as MbtiResult)).toBe(`https://ambrel.example${path}`);
});
