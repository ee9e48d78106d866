/*
 * Joins the signed-in user with the ways to change the picture: camera, library and removal. A
 * picture picked now and one handed over by useLostPicture both go through saveAvatar. Upload and
 * removal share one useSave, so isUploading is true during a removal too.
 */
import { useDeleteAvatar, useUploadAvatar } from '@ambrel/api-client';
import { useState } from 'react';

import { useI18nContext } from '@/i18n';
import type { LocalFile } from '@/platform/localFile';
import { useLostPicture } from '@/platform/lostPicture';
import { isCameraRefused, picturePicker } from '@/platform/picturePicker';
import { useUser } from '@/session';
import { describeFailure, useConfirm, useSave, useSnackbar } from '@/ui';

/**
 * The picker and useLostPicture both get this path, and they have to name the same place.
 */
const SCREEN = '/(app)/(tabs)/profile';

export function useUserInfoSection() {
  const { t } = useI18nContext();
  const { show } = useSnackbar();
  const confirm = useConfirm();
  const profile = useUser();
  const { mutateAsync: upload } = useUploadAvatar();
  const { mutateAsync: remove } = useDeleteAvatar();
  const { save, isSaving: isUploading } = useSave();
  // Keeps the address that failed and not a mere flag. If a.png fails, removal is no longer
  // offered; once the profile points to b.png, it is offered again with nothing to reset.
  const [failedUrl, setFailedUrl] = useState<string | null>(null);
  const hasAvatar = !!profile?.avatarUrl && profile.avatarUrl !== failedUrl;

  const saveAvatar = (picture: LocalFile) =>
    save(() => upload(picture), { explain: (failure) => describeFailure(failure, 'Upload failed') });
  useLostPicture(SCREEN, (picture) => void saveAvatar(picture));

  // Without a picture nothing is uploaded. Only the camera then asks whether it was refused, so
  // backing out of the library stays silent.
  const pickAvatar = async (source: 'fromCamera' | 'fromLibrary') => {
    const picture = await picturePicker[source]({ place: SCREEN, isSquare: true });
    if (picture) await saveAvatar(picture);
    else if (source === 'fromCamera' && (await isCameraRefused()))
      show({ message: 'Camera permission is required.', type: 'error' });
  };

  // The removal entry is spread in only when hasAvatar holds, which makes three or four actions.
  const handleAvatarPress = () =>
    confirm({
      icon: 'camera-outline',
      title: t('profile.changePhoto'),
      actions: [
        { label: t('profile.takePhoto'), variant: 'primary', onPress: () => pickAvatar('fromCamera') },
        {
          label: t('profile.chooseFromGallery'),
          variant: 'outline',
          onPress: () => pickAvatar('fromLibrary'),
        },
        ...(hasAvatar
          ? [{ label: t('profile.removePhoto'), variant: 'danger', onPress: () => save(remove) } as const]
          : []),
        { label: t('common.cancel'), variant: 'ghost' },
      ],
    });

  return {
    profile,
    handleAvatarPress,
    handlePictureFailure: setFailedUrl,
    isUploading,
  };
}
