import type { DailyLog } from '@ambrel/api-client';
import { BleedingIntensity, UserGoal } from '@ambrel/domain';

const DANGER =
  /\bsuicid|\bkill(ing)? myself\b|\b(hurt|harm)(ing)? myself\b|\bwant to die\b|\bdon'?t want to live\b/i;

/** Comes before everything else, and nothing is written down. */
export const isInDanger = (message: string): boolean => DANGER.test(message.replaceAll('’', "'"));

export const DANGER_ANSWER =
  "I'm so sorry that it is this hard right now. You don't have to carry it alone. " +
  '**If you might hurt yourself, please call your local emergency number now**, or go to someone you trust and stay with them.\n\n' +
  "I'm a simple assistant and can't give you the help that you deserve. A crisis line or a doctor can, at any hour.";

/** When what she wrote down should be seen by someone who can examine her. */
export function adviceFor(changed: Partial<DailyLog>, goal: UserGoal | null): string | undefined {
  if (goal === UserGoal.PREGNANT && changed.bleedingIntensity) {
    return 'Bleeding in pregnancy is often harmless, but please call your midwife or doctor today so that they can make sure.';
  }
  if (changed.bleedingIntensity === BleedingIntensity.HEAVY) {
    return 'If you soak a pad or tampon every hour for more than two hours, or feel faint, please see a doctor right away.';
  }
  if (changed.temperature && changed.temperature >= 38) {
    return 'That is a fever. Rest and drink plenty, and call a doctor if it lasts or you feel very unwell.';
  }
  return undefined;
}
