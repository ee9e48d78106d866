import {
  bleeds,
  bleedsNot,
  hasNoPeriod,
  hasPeriod,
  nothingAfterAll,
  startsPeriod,
  type Bleeding,
  type BleedingAnswer,
} from './bleeding';
import { BleedingIntensity } from './enums/cycle';

const { SPOTTING, LIGHT, MEDIUM, HEAVY } = BleedingIntensity;
type Day = [flow: BleedingIntensity | null, isStart: boolean | null, saidNo: boolean];

const nothing: Day = [null, null, false];
const no: Day = [null, null, true];
const taken: Day = [null, false, true]; // "yes", then "no"
const onlyStart: Day = [null, true, false]; // she began a cycle, and said no more
const asBleeding = ([bleedingIntensity, isPeriodStart, noBleedingConfirmed]: Day): Bleeding => ({
  bleedingIntensity,
  isPeriodStart,
  noBleedingConfirmed,
});

it.each<[says: string, answer: BleedingAnswer, before: Day, after: Day]>([
  ['her period begins', hasPeriod(true), nothing, [MEDIUM, true, false]],
  ['her period begins, after a "no"', hasPeriod(true), taken, [MEDIUM, true, false]],
  [
    'her period begins, with a flow that is known',
    hasPeriod(true),
    [HEAVY, false, false],
    [HEAVY, true, false],
  ],
  ['her period goes on', hasPeriod(false), nothing, [MEDIUM, false, false]],
  ['her period goes on, on its first day', hasPeriod(false), [LIGHT, true, false], [LIGHT, true, false]],
  ['her period goes on, since this day', hasPeriod(false), onlyStart, [MEDIUM, true, false]],
  ['she has her period, and not since when', hasPeriod(), taken, [MEDIUM, null, false]],
  ['she has no period', hasNoPeriod, nothing, no],
  [
    'she has no period, though she wrote down a flow',
    hasNoPeriod,
    [HEAVY, true, false],
    [HEAVY, true, false],
  ],
  ['she has no period, on the day of a start without a flow', hasNoPeriod, onlyStart, no],
  ['how heavy it is', bleeds(HEAVY), [LIGHT, true, false], [HEAVY, true, false]],
  ['how heavy it is, of a cycle that she began', bleeds(HEAVY), onlyStart, [HEAVY, true, false]],
  ['how heavy it is by the evening, after a "no"', bleeds(HEAVY), taken, [HEAVY, null, false]],
  ['it was a slip', nothingAfterAll, no, nothing],
  ['it was a slip, on the day on which she began a cycle', nothingAfterAll, onlyStart, onlyStart],
  ['she no longer knows how heavy it was', nothingAfterAll, [LIGHT, true, false], nothing],
  ['she doesn’t bleed after all', bleedsNot, [HEAVY, true, false], taken],
  ['it is no new period', startsPeriod(false), [SPOTTING, null, false], [SPOTTING, false, false]],
  ['a period starts after all', startsPeriod(true), no, onlyStart],
])('when she says that %s', (_says, answer, before, after) => {
  expect(answer(asBleeding(before))).toEqual(asBleeding(after));
});
