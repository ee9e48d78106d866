/*
 * Checks which question a day leads to, and that the tiles of the hero keep the form consistent.
 * The first test calls `useLogHero` directly, which works outside a component because it uses no
 * React hooks. The others render a hero inside a form, press its buttons and read the form back.
 */
import { CyclePhase } from '@ambrel/domain';
import { fireEvent, screen } from '@testing-library/react-native';

import { renderInForm } from '../testing/renderInForm';
import { LogHero } from './LogHero';
import { LogHeroVariant, useLogHero } from './useLogHero';

/**
 * With nothing added this day leads to MOOD, so each row names only what makes its day different.
 */
const ORDINARY = { isMale: false, isFertile: false, isOvulation: false, hasDailyContraception: false };
const button = (name: string) => screen.getByRole('button', { name });

// The rows fix the precedence: menstruation wins over fertile, ovulation over the pill, and a male
// user gets MOOD even with a cycle set.
it.each([
  ['PERIOD', { phase: CyclePhase.MENSTRUAL, isFertile: true }],
  ['FERTILE', { isOvulation: true, hasDailyContraception: true }],
  ['CONTRACEPTION', { hasDailyContraception: true }],
  ['MOOD', {}],
  ['MOOD', { isMale: true, phase: CyclePhase.MENSTRUAL, isFertile: true }],
])('asks about %s on a day of %j', (variant, day) => {
  expect(useLogHero({ ...ORDINARY, ...day }).variant).toBe(variant);
});

it('keeps flow, period start and "no period" from contradicting each other', async () => {
  const { user, form } = renderInForm(<LogHero variant={LogHeroVariant.PERIOD} isOvulation={false} />);
  await user.press(button('No period today'));
  expect(form().noBleedingConfirmed).toBe(true);

  await user.press(button('Medium'));
  fireEvent.press(screen.getByLabelText('Period started'));
  const started = { noBleedingConfirmed: false, bleedingIntensity: 'MEDIUM', isPeriodStart: true };
  expect(form()).toMatchObject(started);

  // The second tap on Medium clears the flow and must take the period start with it.
  await user.press(button('Medium'));
  expect(form()).toMatchObject({ bleedingIntensity: null, isPeriodStart: null });
  expect(button('No period today')).not.toBeSelected();
});

it('takes a mood back with a second tap', async () => {
  const { user, form } = renderInForm(<LogHero variant={LogHeroVariant.MOOD} isOvulation={false} />);
  await user.press(button('Calm'));
  await user.press(button('Happy'));
  await user.press(button('Calm'));
  // Calm is gone after its second tap; Happy stays with 5, the intensity that a tap gives.
  expect([...form().moods]).toEqual([['HAPPY', 5]]);
});
