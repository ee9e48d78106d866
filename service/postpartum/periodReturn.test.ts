/*
 * Checks isPeriodReturnLikely against bleedings laid out around a fixed day. The rows give the
 * birth and the bleeding as numbers of days before it, and the test turns them into logs.
 */
import { addToDay, BleedingIntensity } from '@ambrel/domain';

import { emptyLog } from '../daily-logs/dailyLogs';
import { isPeriodReturnLikely } from './periodReturn';

const { LIGHT, SPOTTING } = BleedingIntensity;
const TODAY = '2026-05-20';

// In the third row the bleeding began 40 days after the birth (43 - 3), within the 42, though it
// goes on past them. In the fourth it began 1 day ago, only 10 days after the bleeding 11 days
// ago.
it.each<[string, { birth: number; bleeding: number[]; intensity?: BleedingIntensity }, boolean]>([
  ['a bleeding eight weeks after the birth', { birth: 56, bleeding: [1, 0] }, true],
  ['a bleeding within the first six weeks', { birth: 35, bleeding: [1, 0] }, false],
  ['one that began within them and goes on', { birth: 43, bleeding: [3, 2, 1, 0] }, false],
  ['a bleeding soon after the last one', { birth: 70, bleeding: [12, 11, 1, 0] }, false],
  ['a bleeding of a month ago', { birth: 90, bleeding: [30, 29] }, false],
  ['spotting', { birth: 56, bleeding: [1, 0], intensity: SPOTTING }, false],
])('tells whether %s is a first period', (_what, { birth, bleeding, intensity = LIGHT }, isLikely) => {
  const logs = bleeding.map((daysAgo) => ({
    ...emptyLog(addToDay(TODAY, -daysAgo)),
    bleedingIntensity: intensity,
  }));
  const question = { logs, today: TODAY, birth: addToDay(TODAY, -birth), dismissedOn: undefined };
  expect(isPeriodReturnLikely(question)).toBe(isLikely);
});
