import { BleedingIntensity, FetalMovement, UserGoal } from '@ambrel/domain';

import { adviceFor, saysFever } from './care';

it('sends her to the ward when she feels no movement', () => {
  const changed = { fetalMovement: FetalMovement.NONE };
  expect(adviceFor(changed, UserGoal.PREGNANT)).toContain('call your maternity ward now');
});

const { PREGNANT, POSTPARTUM } = UserGoal;
it.each([
  ['a high blood pressure', PREGNANT, { bloodPressureSys: 128, bloodPressureDia: 92 }, 'doctor today'],
  ['a fever', PREGNANT, { temperature: 38.2 }, 'doctor today'],
  ['bleeding', PREGNANT, { bleedingIntensity: BleedingIntensity.LIGHT }, 'doctor today'],
  ['heavy bleeding', PREGNANT, { bleedingIntensity: BleedingIntensity.HEAVY }, 'emergency number **now**'],
  ['a dangerous blood pressure', PREGNANT, { bloodPressureSys: 160 }, 'emergency number **now**'],
  ['a high blood pressure', POSTPARTUM, { bloodPressureSys: 142, bloodPressureDia: 88 }, 'doctor today'],
  ['a dangerous blood pressure', POSTPARTUM, { bloodPressureDia: 110 }, 'emergency number **now**'],
  ['a fever', POSTPARTUM, { temperature: 38 }, 'seen the same day'],
  [
    'heavy bleeding',
    POSTPARTUM,
    { bleedingIntensity: BleedingIntensity.HEAVY },
    'soak through a pad in an hour',
  ],
])('says with %s how soon she has to be seen (%s)', (_what, goal, changed, when) => {
  expect(adviceFor(changed, goal)).toContain(when);
  expect(adviceFor({ bloodPressureSys: 118, bloodPressureDia: 74, temperature: 36.8 }, goal)).toBeUndefined();
});

it.each([
  ['I have a fever and chills', true],
  ['No fever any more', false],
  ['Hay fever again', false],
])('finds a fever without a number in "%s": %s', (message, expected) => {
  expect(saysFever(message)).toBe(expected);
});
