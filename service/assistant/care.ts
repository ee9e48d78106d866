/*
 * Chooses one piece of medical advice for the values that have just changed. Her stage selects a
 * list of rules, and the first rule that applies gives the text, so the order within a list is its
 * order of urgency. The limits live in small shared predicates, while the wording differs by
 * stage. saysFever stands apart: it reads a message, not a log.
 */
import type { DailyLog } from '@ambrel/api-client';
import { BleedingIntensity, FetalMovement, UserGoal } from '@ambrel/domain';

import type { Standing } from '../cycles/standing';
import { isDenied } from './phrases';

type Advice = [applies: (changed: Partial<DailyLog>) => boolean, advice: string];

/** When what she wrote down should be seen by someone who can examine her. What can't wait comes first. */
export function adviceFor(changed: Partial<DailyLog>, { goal, isRecovering }: Partial<Standing>) {
  // Pregnancy wins when both apply.
  const advice = goal === UserGoal.PREGNANT ? IN_PREGNANCY : isRecovering ? AFTER_PREGNANCY : OTHERWISE;
  // She gets one text at most, and undefined when no rule applies. 165/95 in pregnancy is both
  // dangerous and high, and the dangerous rule answers because it stands first.
  return advice.find(([applies]) => applies(changed))?.[1];
}

/**
 * Heavy bleeding has to stay above the general bleeding rule, and dangerous pressure above high
 * pressure: the wider rule would otherwise answer for the graver case.
 */
const IN_PREGNANCY: Advice[] = [
  [
    ({ fetalMovement }) => fetalMovement === FetalMovement.NONE,
    'If your baby moves less than usual, or you have felt nothing by week 24, call your maternity ward now, at any hour.',
  ],
  [
    isHeavy,
    'Heavy bleeding in pregnancy needs to be seen at once. Please call your maternity ward or your local emergency number **now**.',
  ],
  [
    isDangerousPressure,
    'That is very high for a pregnancy and should be treated within the hour. Please call your maternity ward or your local emergency number **now**, even if you feel well.',
  ],
  [
    ({ bleedingIntensity }) => !!bleedingIntensity,
    'Bleeding in pregnancy is often harmless, but please call your midwife or doctor today so that they can make sure.',
  ],
  [
    isHighPressure,
    'That is high for a pregnancy. Please call your midwife or doctor today, and at once if your head hurts or you have trouble seeing.',
  ],
  [
    hasFever,
    'That is a fever. Please call your midwife or doctor today, since some infections need treatment in pregnancy.',
  ],
];

/**
 * Lighter bleeding brings no advice here, unlike in pregnancy. With 38.2 and 142/88 together, the
 * fever answers.
 */
const AFTER_PREGNANCY: Advice[] = [
  [
    isDangerousPressure,
    'That is very high for the weeks after a pregnancy and should be treated within the hour. Please call your maternity ward or your local emergency number **now**, even if you feel well.',
  ],
  [
    isHeavy,
    'If you soak through a pad in an hour, pass large clots or feel faint, please call your local emergency number **now**. If it stays heavy, tell your midwife or doctor today.',
  ],
  [
    hasFever,
    'A fever in the weeks after a pregnancy has to be seen the same day. Please call your midwife or doctor now, and your local emergency number if you shiver, breathe fast or feel confused.',
  ],
  [
    isHighPressure,
    'That is high for the weeks after a pregnancy. Please call your midwife or doctor today, and at once if your head hurts or you have trouble seeing.',
  ],
];

/**
 * Blood pressure has no rule at this stage, so even a high value brings no advice.
 */
const OTHERWISE: Advice[] = [
  [
    isHeavy,
    'If you soak a pad or tampon every hour for more than two hours, or feel faint, please see a doctor right away.',
  ],
  [
    hasFever,
    'That is a fever. Rest and drink plenty, and call a doctor if it lasts or you feel very unwell.',
  ],
];

function isHeavy({ bleedingIntensity }: Partial<DailyLog>) {
  return bleedingIntensity === BleedingIntensity.HEAVY;
}

function hasFever({ temperature }: Partial<DailyLog>) {
  // In Celsius, with 38 itself included. A missing temperature counts as 0 and so never as a
  // fever.
  return (temperature ?? 0) >= 38;
}

function isHighPressure({ bloodPressureSys, bloodPressureDia }: Partial<DailyLog>) {
  // Either number is enough, and a missing one counts as 0: 128/92 is high by its lower number
  // alone.
  return (bloodPressureSys ?? 0) >= 140 || (bloodPressureDia ?? 0) >= 90;
}

function isDangerousPressure({ bloodPressureSys, bloodPressureDia }: Partial<DailyLog>) {
  // Whatever passes here passes isHighPressure too, which is why the lists test this one first.
  return (bloodPressureSys ?? 0) >= 160 || (bloodPressureDia ?? 0) >= 110;
}

/** Not everyone who has one has measured it. */
export function saysFever(message: string): boolean {
  const text = message.toLowerCase().replaceAll('’', "'");
  // "Feverish" counts, "hay fever" is passed over. The search goes on after it, so "hay fever and
  // now a fever" still finds the second one.
  const said = /(?<!hay )\bfever(ish)?\b/.exec(text);
  return said !== null && !isDenied(text, said.index, said.index + said[0].length);
}
