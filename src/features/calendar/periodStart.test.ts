/*
 * Pins down the three answers of isPeriodStart: a period begins, one runs already, or the day
 * alone does not tell.
 */
import type { CalendarDay } from '@ambrel/api-client';
import { BleedingIntensity, CyclePhase } from '@ambrel/domain';

import { isPeriodStart } from './periodStart';

const { SPOTTING, MEDIUM } = BleedingIntensity;

// Day 29 lies beyond the seven days of a period, so a menstrual phase there means a new one, while
// day 3 lies within. Undefined is a result of its own, since toBe does not take it for false.
test.each<[string, CyclePhase, number, BleedingIntensity | null, boolean | undefined]>([
  ['is due', CyclePhase.MENSTRUAL, 29, null, true],
  ['is due, after a day of spotting', CyclePhase.MENSTRUAL, 29, SPOTTING, true],
  ['runs', CyclePhase.MENSTRUAL, 3, MEDIUM, false],
  ['runs, after a day without an entry', CyclePhase.MENSTRUAL, 3, null, undefined],
  ['is not expected', CyclePhase.LUTEAL, 20, null, undefined],
])('"yes, my period" on a day when it %s', (_when, phase, dayOfCycle, bleedingIntensity, begins) => {
  const previousDay = { log: { bleedingIntensity } } as CalendarDay;
  expect(isPeriodStart({ phase, dayOfCycle } as CalendarDay, previousDay)).toBe(begins);
});
