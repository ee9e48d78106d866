/*
 * Joins the bump photos with the current week, to tell which photo is the latest and whether it
 * belongs to this week.
 */
import { useBumpPhotos, usePregnancyWeekInfo } from '@ambrel/api-client';
import { useRouter } from 'expo-router';

import { useBrokenPictures } from '../photos/useBrokenPictures';

export function useBumpPhotoCard() {
  const router = useRouter();
  const photos = useBumpPhotos();
  const weekInfo = usePregnancyWeekInfo();
  const handleBrokenPicture = useBrokenPictures();

  // Taking the last entry relies on the list being ordered from oldest to newest.
  const latestPhoto = photos.data?.at(-1) ?? null;
  const currentWeek = weekInfo.data?.currentWeek ?? 0;

  return {
    latestPhoto,
    currentWeek,
    hasPhotoThisWeek: latestPhoto?.week === currentWeek,
    handlePictureError: () => latestPhoto && handleBrokenPicture(latestPhoto.imageUrl),
    openPhotos: () => router.push('/(app)/bump-photos'),
    isLoading: photos.isLoading || weekInfo.isLoading,
  };
}
