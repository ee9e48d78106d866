import type { DailyLog } from '@ambrel/api-client';
import { BleedingIntensity, FetalMovement, UserGoal } from '@ambrel/domain';

const DANGER = [
  /\bsuicid|\bself[- ]?harm/i,
  /\b(kill|hurt|harm)(ing)? (myself|my baby)\b/i,
  /\bend(ing)? my life\b|\bbetter off dead\b|\bwant to die\b/i,
  /\bdon'?t want to (live|be alive)\b/i,
];

/** Comes before everything else, and nothing is written down. */
export const isInDanger = (message: string): boolean =>
  DANGER.some((words) => words.test(message.replaceAll('’', "'")));

export const DANGER_ANSWER =
  "I'm so sorry that it is this hard right now. You don't have to carry it alone. " +
  '**If you might hurt yourself or someone else, please call your local emergency number now**, or go to someone you trust and stay with them.\n\n' +
  "I'm a simple assistant and can't give you the help that you deserve. A crisis line or a doctor can, at any hour.";

/** When what she wrote down should be seen by someone who can examine her. */
export function adviceFor(changed: Partial<DailyLog>, goal: UserGoal | null): string | undefined {
  if (goal === UserGoal.PREGNANT && changed.fetalMovement === FetalMovement.NONE) {
    return 'If your baby moves less than usual, or you have felt nothing by week 24, call your maternity ward now, at any hour.';
  }
  if (goal === UserGoal.PREGNANT && changed.bleedingIntensity) {
    return 'Bleeding in pregnancy is often harmless, but please call your midwife or doctor today so that they can make sure.';
  }
  if (goal === UserGoal.PREGNANT && isHighPressure(changed)) {
    return 'That is high for a pregnancy. Please call your midwife or doctor today, and at once if your head hurts or you have trouble seeing.';
  }
  if (goal === UserGoal.PREGNANT && hasFever(changed)) {
    return 'That is a fever. Please call your midwife or doctor today, since some infections need treatment in pregnancy.';
  }
  if (goal === UserGoal.POSTPARTUM && isHighPressure(changed)) {
    return 'That is high for the weeks after a pregnancy. Please call your midwife or doctor today, and at once if your head hurts or you have trouble seeing.';
  }
  if (goal === UserGoal.POSTPARTUM && hasFever(changed)) {
    return 'A fever in the weeks after a pregnancy has to be seen the same day. Please call your midwife or doctor now.';
  }
  if (changed.bleedingIntensity === BleedingIntensity.HEAVY) {
    return 'If you soak a pad or tampon every hour for more than two hours, or feel faint, please see a doctor right away.';
  }
  if (hasFever(changed)) {
    return 'That is a fever. Rest and drink plenty, and call a doctor if it lasts or you feel very unwell.';
  }
  return undefined;
}

const hasFever = ({ temperature }: Partial<DailyLog>) => (temperature ?? 0) >= 38;

const isHighPressure = ({ bloodPressureSys, bloodPressureDia }: Partial<DailyLog>) =>
  (bloodPressureSys ?? 0) >= 140 || (bloodPressureDia ?? 0) >= 90;
