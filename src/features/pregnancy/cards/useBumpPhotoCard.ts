import { BUMP_PHOTOS_KEY, useBumpPhotos, usePregnancyWeekInfo } from '@ambrel/api-client';
import { useQueryClient } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { useRef } from 'react';

export function useBumpPhotoCard() {
  const router = useRouter();
  const cache = useQueryClient();
  const photos = useBumpPhotos();
  const weekInfo = usePregnancyWeekInfo();
  const brokenUrl = useRef<string | null>(null);

  const latestPhoto = photos.data?.at(-1) ?? null;
  const currentWeek = weekInfo.data?.currentWeek ?? 0;

  /** The links to the pictures run out, so a broken one fetches the list again. Once: it may be the picture itself. */
  const handlePictureError = () => {
    if (!latestPhoto || latestPhoto.imageUrl === brokenUrl.current) return;
    brokenUrl.current = latestPhoto.imageUrl;
    void cache.invalidateQueries({ queryKey: BUMP_PHOTOS_KEY });
  };

  return {
    latestPhoto,
    currentWeek,
    hasPhotoThisWeek: latestPhoto?.week === currentWeek,
    handlePictureError,
    openPhotos: () => router.push('/(app)/bump-photos'),
    isLoading: photos.isLoading || weekInfo.isLoading,
  };
}
