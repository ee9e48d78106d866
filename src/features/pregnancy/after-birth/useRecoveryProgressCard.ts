/*
 * Turns the baby's age into whole weeks since the birth and marks which recovery milestones have
 * been reached.
 */
import { useBaby } from '@ambrel/api-client';

import { useToday } from '@/shell';
import { babyAgeInDays } from './babyAge';

/**
 * Must stay in ascending order of weeks, since the number of reached entries serves as an index
 * into this list.
 */
const MILESTONES = [
  { week: 2, labelKey: 'today.recoveryMilestone2' },
  { week: 6, labelKey: 'today.recoveryMilestone6' },
  { week: 8, labelKey: 'today.recoveryMilestone8' },
] as const;

export function useRecoveryProgressCard() {
  const today = useToday();
  const { data: baby, isLoading } = useBaby();
  const days = baby ? babyAgeInDays(baby, today) : 0;
  // Rounds down and never goes below zero, even for a birth that lies ahead. At 45 days it gives 6
  // weeks: two milestones are reached and the current index is 1.
  const weeksPostpartum = Math.max(Math.floor(days / 7), 0);

  const milestones = MILESTONES.map(({ week, labelKey }) => ({ labelKey, reached: weeksPostpartum >= week }));
  const reachedCount = milestones.filter(({ reached }) => reached).length;
  return {
    hasBaby: !!baby,
    weeksPostpartum,
    milestones,
    /** The latest one that she has reached; the first while she has reached none. */
    currentMilestoneIndex: Math.max(reachedCount - 1, 0),
    isLoading,
  };
}
