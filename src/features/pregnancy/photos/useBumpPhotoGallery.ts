/*
 * Gathers the state and the actions of the photo gallery in one hook. The list is cut down to one
 * photo a week, and the grid, the count, the collage and the selected photo are drawn from that
 * one result. A picture picked now and one handed over by useLostPicture end in the same upload.
 */
import {
  couldNotLoad,
  useBumpPhotos,
  useDeleteBumpPhoto,
  usePregnancyWeekInfo,
  useUploadBumpPhoto,
  type BumpPhoto,
} from '@ambrel/api-client';
import { useRef, useState } from 'react';
import type { View } from 'react-native';

import { pictureNamed, type LocalFile } from '@/platform/localFile';
import { useLostPicture } from '@/platform/lostPicture';
import { picturePicker } from '@/platform/picturePicker';
import { sharePicture } from '@/platform/shareFile';
import { captureView } from '@/platform/viewPicture';
import { useSave } from '@/ui';
import { newestPhotos } from './newestPhotos';

/**
 * Stands both in the place given to the picker and in useLostPicture, so the two have to change
 * together.
 */
const SCREEN = '/(app)/bump-photos';
const WEEKS = 42;

export function useBumpPhotoGallery() {
  const photos = useBumpPhotos();
  const weekInfo = usePregnancyWeekInfo();
  const uploadPhoto = useUploadBumpPhoto();
  const removePhoto = useDeleteBumpPhoto();
  // each on its own: a photo that is on its way holds up neither of the others
  const [upload, deletion, sharing] = [useSave(), useSave(), useSave()];
  const collageRef = useRef<View>(null);
  const [selectedId, setSelectedId] = useState<string | null>(null);

  const photosForShare = newestPhotos(photos.data ?? []);

  const pickAndUploadForWeek = async (week: number) => {
    const picture = await picturePicker.fromLibrary({ place: `${SCREEN}#${week}` });
    if (picture) await uploadForWeek(week, picture);
  };
  const uploadForWeek = async (week: number, picture: LocalFile) => {
    // For week 7, IMG_1.PNG goes out as bump-photo-week-7.png.
    const file = pictureNamed(`bump-photo-week-${week}`, picture);
    await upload.save(() => uploadPhoto.mutateAsync({ file, week }), {
      failure: 'Failed to upload bump photo. Please try again.',
    });
  };

  useLostPicture(SCREEN, (picture, week) => void uploadForWeek(Number(week), picture));

  const deletePhoto = async (id: string) => {
    const isDeleted = await deletion.save(() => removePhoto.mutateAsync(id), {
      failure: 'Failed to delete photo. Please try again.',
    });
    // A failed deletion leaves the photo open. After a successful one the selection is compared
    // anew, since she may have opened another photo while it ran.
    if (isDeleted) setSelectedId((shown) => (shown === id ? null : shown));
  };

  const shareCollage = () =>
    sharing.save(async () => {
      // Takes the picture from the mounted view, so the caller must have put collageRef on the
      // collage by then.
      const collage = await captureView(collageRef, 'my-bump-journey.png');
      await sharePicture(collage, `My bump journey — ${photosForShare.length} weeks captured with Ambrel`);
    });

  return {
    gridCells: Array.from({ length: WEEKS }, (_, i) => ({
      week: i + 1,
      photo: photosForShare.find(({ week }) => week === i + 1) ?? null,
    })),
    currentWeek: weekInfo.data?.currentWeek ?? 0,
    photoCount: photosForShare.length,
    photosForShare,
    // taken from the list, so that it has a link that works
    selectedPhoto: photosForShare.find(({ id }) => id === selectedId) ?? null,
    // Keeps the id alone. A photo that a newer one of its week has replaced is no longer found,
    // and the selection then reads as null.
    setSelectedPhoto: (photo: BumpPhoto | null) => setSelectedId(photo?.id ?? null),
    isLoading: photos.isLoading || weekInfo.isLoading,
    hasFailed: couldNotLoad(photos),
    refetch: () => void photos.refetch(),
    uploadingWeek: uploadPhoto.isPending ? uploadPhoto.variables.week : null,
    collageRef,
    pickAndUploadForWeek,
    deletePhoto,
    shareCollage,
  };
}
