/*
 * Checks two separate questions about a log field: whether it is offered on a day, and how far up
 * it stands. The first depends on phase and goal, or on the fertile window for ovulation tests;
 * the second on what kind of day it is.
 */
import {
  CyclePhase,
  getFieldPhasePriority,
  isFieldVisibleForPhase,
  LogFieldName,
  UserGoal,
} from '@ambrel/domain';

const { TEMPERATURE, TEST_PHOTO, BLEEDING, CERVICAL_MUCUS, CONTRACEPTION_INTAKE, NOTES } = LogFieldName;
const { MENSTRUAL, FOLLICULAR, OVULATION, LUTEAL } = CyclePhase;

test.each([
  [FOLLICULAR, UserGoal.TRACKING, true],
  [OVULATION, UserGoal.TRACKING, true],
  [LUTEAL, UserGoal.TRACKING, false],
  [LUTEAL, UserGoal.PREGNANCY, true],
  [LUTEAL, UserGoal.PREGNANT, false],
  [null, null, true],
])('the temperature in phase %s with the goal %s: %s', (phase, goal, isVisible) => {
  expect(isFieldVisibleForPhase({ field: TEMPERATURE, phase, goal, dayDate: '2026-03-10' })).toBe(isVisible);
});

// Both ends are inclusive: the tests begin two days before the window opens on the 10th and stop
// after its last day, the 15th.
test.each([
  ['2026-03-07', false],
  ['2026-03-08', true],
  ['2026-03-15', true],
  ['2026-03-16', false],
])('with fertile days from 10 to 15 March, tests are offered on %s: %s', (dayDate, isVisible) => {
  const window = { fertileStart: '2026-03-10', fertileEnd: '2026-03-15' };
  // The luteal phase and the missing one must give the same answer, because the window alone
  // decides for this field.
  const question = { field: TEST_PHOTO, phase: LUTEAL, goal: UserGoal.PREGNANCY, dayDate };
  expect(isFieldVisibleForPhase({ ...question, ...window })).toBe(isVisible);
  expect(isFieldVisibleForPhase({ ...question, ...window, phase: null })).toBe(isVisible);
  // With only one end known there is no window to go by, so the field is offered even on the 7th
  // and the 16th.
  expect(isFieldVisibleForPhase({ ...question, ...window, fertileEnd: null })).toBe(true);
});

test.each([
  [BLEEDING, { phase: MENSTRUAL }, 0],
  [BLEEDING, { phase: LUTEAL, isPredictedPeriod: true }, 0],
  [BLEEDING, { phase: FOLLICULAR, isFertile: true }, 100],
  [CERVICAL_MUCUS, { isFertile: true }, 0],
  [TEST_PHOTO, { isOvulation: true }, 1],
  [TEMPERATURE, { phase: FOLLICULAR }, 100],
  [CONTRACEPTION_INTAKE, { hasDailyContraception: true, isFertile: true }, 5],
  [CONTRACEPTION_INTAKE, {}, 100],
  [NOTES, { phase: MENSTRUAL, isFertile: true }, 100],
])('%s on a day with %j has priority %d', (field, day, priority) => {
  // Each row names only what differs from this plain day, so it has to be spread after it.
  const plainDay = {
    isFertile: false,
    isOvulation: false,
    isPredictedPeriod: false,
    hasDailyContraception: false,
  };
  expect(getFieldPhasePriority({ field, ...plainDay, ...day })).toBe(priority);
});
