/*
 * Checks field by field what sharedDay and sharedLog let through. One calendar day and one log are
 * filled with values, then cut down by a scope of chosen categories, and told lists the names of
 * the fields that still say something. Comparing those names with a table catches a field that
 * slips through under the wrong category.
 */
import type { CalendarDay } from '@ambrel/api-client';
import {
  BleedingIntensity,
  CyclePhase,
  PregnancyRisk,
  SHARING_CATEGORIES,
  type SharingCategory,
  sharingScopeSchema,
} from '@ambrel/domain';

import { emptyLog } from '../daily-logs/dailyLogs';
import { sharedDay, sharedLog } from './sharedView';

const today = '2026-03-10';
/**
 * Each field holds something truthy, even where the combination is impossible, such as a period
 * start in week 24 of a pregnancy. A field left empty here could leak without a test noticing.
 */
const day: CalendarDay = {
  date: today,
  dayOfCycle: 3,
  phase: CyclePhase.MENSTRUAL,
  isFertile: true,
  isOvulation: true,
  isPeriodStart: true,
  pregnancyRisk: PregnancyRisk.LOW,
  confidence: 1,
  cycleId: 'cycle',
  pregnancyWeek: 24,
  trimester: 2,
  hasLog: true,
  log: {
    bleedingIntensity: BleedingIntensity.LIGHT,
    temperature: 36.6,
    wristTempDeviation: 0.2,
    hasMoods: true,
    hasSymptoms: true,
    hasSexualActivity: true,
    hasTestPhotos: true,
    hasContraceptionIntake: true,
    noBleedingConfirmed: true,
  },
};
/**
 * The note belongs to no category, so its name must not turn up under any of them.
 */
const log = {
  ...emptyLog(today),
  bleedingIntensity: BleedingIntensity.LIGHT,
  symptoms: [{ type: 'CRAMPS', severity: 8 }],
  moods: [{ type: 'CALM', intensity: 5 }],
  notes: 'for nobody else',
};

/**
 * Categories that are not named stay off: scope('cycle') shares the cycle and nothing more.
 */
const scope = (...shared: SharingCategory[]) =>
  sharingScopeSchema.parse(Object.fromEntries(shared.map((category) => [category, true])));

/** The names of all fields that tell something, those of the log included. */
const told = (record: object | null): string[] =>
  Object.entries(record ?? {}).flatMap(([name, value]) => {
    // The fields of the inner log count as if they were the day's own; a log of null adds none.
    if (name === 'log') return told(value);
    // The date is always given, and hasLog merely follows from the inner log, so neither counts.
    // Null, false, 0 and empty lists tell nothing: a confidence of 0 is dropped, a confidence of 1
    // is listed.
    return !value || name === 'date' || name === 'hasLog' || value.length === 0 ? [] : [name];
  });

// Each row holds a category, the fields it opens in the calendar, and those it opens in the log.
test.each<[SharingCategory, string[], string[]]>([
  [
    'cycle',
    [
      'dayOfCycle',
      'phase',
      'isPeriodStart',
      'cycleId',
      'confidence',
      'bleedingIntensity',
      'noBleedingConfirmed',
    ],
    ['dayOfCycle', 'bleedingIntensity'],
  ],
  ['predictions', ['isFertile', 'isOvulation', 'pregnancyRisk'], []],
  ['symptoms', ['hasSymptoms'], ['symptoms']],
  ['moods', ['hasMoods'], ['moods']],
  ['pregnancy', ['pregnancyWeek', 'trimester'], []],
  ['sexualActivity', ['hasSexualActivity'], []],
  ['contraception', ['hasContraceptionIntake'], []],
])('sharing %s shows him nothing else', (category, inCalendar, inLog) => {
  // Sorted on both sides, as the table follows another order than sharedDay. The log's names are
  // compared unsorted, so the table keeps to the order of sharedLog.
  expect(told(sharedDay(day, scope(category), today)).sort()).toEqual(inCalendar.sort());
  expect(told(sharedLog(log, day, scope(category)))).toEqual(inLog);
});

it('keeps a day to herself of which she shares nothing', () => {
  // The cycle has to be left out, because its day 3 alone would be enough to produce a record.
  const allButHerCycle = scope(...SHARING_CATEGORIES.filter((category) => category !== 'cycle'));
  expect(sharedLog({ ...emptyLog(today), notes: 'for nobody else' }, day, allButHerCycle)).toBeNull();
});

it('never tells of temperature and tests, and of the days to come only with the predictions', () => {
  const everything = scope(...SHARING_CATEGORIES);
  // Fails as soon as a single name matches, so no category may open these fields.
  expect(told(sharedDay(day, everything, today))).not.toEqual(
    expect.arrayContaining([expect.stringMatching(/temp|test/i)]),
  );
  // With today set a day earlier, the same day lies in the future, and its phase depends on the
  // predictions and no longer on the cycle.
  expect(sharedDay(day, scope('cycle'), '2026-03-09').phase).toBeNull();
  expect(sharedDay(day, scope('predictions'), '2026-03-09').phase).toBe(CyclePhase.MENSTRUAL);
});
