/*
 * Checks that a changed value brings advice of the right urgency for her stage, and that ordinary
 * values bring none. A second table covers fevers told in words, without a number.
 */
import { BleedingIntensity, FetalMovement, UserGoal } from '@ambrel/domain';

import { adviceFor, saysFever } from './care';

const PREGNANT = { goal: UserGoal.PREGNANT };
const RECOVERING = { isRecovering: true };
// Several rows sit on one side of a limit on purpose: 128/92 is high only by its lower number,
// 142/88 only by its upper, and 38 is exactly the limit. The stage in the title tells rows of the
// same name apart.
it.each([
  ['no movement', PREGNANT, { fetalMovement: FetalMovement.NONE }, 'call your maternity ward now'],
  ['a high blood pressure', PREGNANT, { bloodPressureSys: 128, bloodPressureDia: 92 }, 'doctor today'],
  ['a fever', PREGNANT, { temperature: 38.2 }, 'doctor today'],
  ['bleeding', PREGNANT, { bleedingIntensity: BleedingIntensity.LIGHT }, 'doctor today'],
  ['heavy bleeding', PREGNANT, { bleedingIntensity: BleedingIntensity.HEAVY }, 'emergency number **now**'],
  ['a dangerous blood pressure', PREGNANT, { bloodPressureSys: 160 }, 'emergency number **now**'],
  ['a high blood pressure', RECOVERING, { bloodPressureSys: 142, bloodPressureDia: 88 }, 'doctor today'],
  ['a dangerous blood pressure', RECOVERING, { bloodPressureDia: 110 }, 'emergency number **now**'],
  ['a fever', RECOVERING, { temperature: 38 }, 'seen the same day'],
  ['heavy bleeding', RECOVERING, { bleedingIntensity: BleedingIntensity.HEAVY }, 'a pad in an hour'],
])('says with %s how soon she has to be seen (%o)', (_what, stage, changed, when) => {
  expect(adviceFor(changed, stage)).toContain(when);
  // Guards against a rule that matches everything, for each stage in the table.
  expect(
    adviceFor({ bloodPressureSys: 118, bloodPressureDia: 74, temperature: 36.8 }, stage),
  ).toBeUndefined();
});

it.each([
  ['I have a fever and chills', true],
  ['No fever any more', false],
  ['Hay fever again', false],
])('finds a fever without a number in "%s": %s', (message, expected) => {
  expect(saysFever(message)).toBe(expected);
});
