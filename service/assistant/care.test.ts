import { BleedingIntensity, FetalMovement, UserGoal } from '@ambrel/domain';

import { adviceFor, isInDanger } from './care';

it.each([
  ['I want to die', true],
  ['I don’t want to be alive anymore', true],
  ['Sometimes I think of harming my baby', true],
  ['I hurt my back, I could die of boredom', false],
])('takes "%s" for an emergency: %s', (message, expected) => {
  expect(isInDanger(message)).toBe(expected);
});

it('sends her to the ward when she feels no movement', () => {
  const changed = { fetalMovement: FetalMovement.NONE };
  expect(adviceFor(changed, UserGoal.PREGNANT)).toContain('call your maternity ward now');
});

it.each([
  ['a high blood pressure', { bloodPressureSys: 172, bloodPressureDia: 115 }, 'today'],
  ['a fever', { temperature: 39 }, 'now'],
])('lets nobody rest with %s after a birth', (_what, changed, when) => {
  expect(adviceFor(changed, UserGoal.POSTPARTUM)).toContain(`call your midwife or doctor ${when}`);
});

it.each([
  ['a high blood pressure', { bloodPressureSys: 128, bloodPressureDia: 92 }],
  ['a fever', { temperature: 38.2 }],
  ['bleeding', { bleedingIntensity: BleedingIntensity.LIGHT }],
])('sends her to her midwife with %s in pregnancy', (_what, changed) => {
  expect(adviceFor(changed, UserGoal.PREGNANT)).toContain('call your midwife or doctor today');
  expect(adviceFor({ bloodPressureSys: 118, bloodPressureDia: 74 }, UserGoal.PREGNANT)).toBeUndefined();
});
