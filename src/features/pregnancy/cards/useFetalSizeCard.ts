/*
 * Looks up the size for the current week and completes its image address; a week without an entry
 * gives no size.
 */
import { getStorageBaseUrl, usePregnancyWeekInfo } from '@ambrel/api-client';
import { FETAL_SIZE_BY_WEEK } from '@ambrel/domain';

export function useFetalSizeCard() {
  const { data: info, isLoading } = usePregnancyWeekInfo();
  const size = FETAL_SIZE_BY_WEEK[info?.currentWeek ?? 0];
  return { size: size && { ...size, imageUrl: `${getStorageBaseUrl()}/${size.imagePath}` }, isLoading };
}
