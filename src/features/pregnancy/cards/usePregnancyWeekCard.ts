/*
 * Takes the week, trimester and emoji from the week info, with week 0 when there is none.
 */
import { usePregnancyWeekInfo } from '@ambrel/api-client';
import { FETAL_SIZE_BY_WEEK } from '@ambrel/domain';

export function usePregnancyWeekCard() {
  const { data: info, isLoading } = usePregnancyWeekInfo();
  const currentWeek = info?.currentWeek ?? 0;
  return {
    currentWeek,
    trimester: info?.trimester ?? 1,
    fruitEmoji: FETAL_SIZE_BY_WEEK[currentWeek]?.fruit ?? '',
    isLoading,
  };
}
