import { useDeleteAvatar, useUploadAvatar } from '@ambrel/api-client';
import { useState } from 'react';

import { useI18nContext } from '@/i18n';
import { isCameraRefused, picturePicker } from '@/platform/picturePicker';
import { useUser } from '@/session';
import { describeFailure, useConfirm, useSnackbar } from '@/ui';

export function useUserInfoSection() {
  const { t } = useI18nContext();
  const { show } = useSnackbar();
  const confirm = useConfirm();
  const profile = useUser();
  const upload = useUploadAvatar();
  const removal = useDeleteAvatar();
  const [failedUrl, setFailedUrl] = useState<string | null>(null);
  const hasAvatar = !!profile?.avatarUrl && profile.avatarUrl !== failedUrl;

  const fail = (message: string) => show({ message, type: 'error' });

  const pickAvatar = async (source: 'fromCamera' | 'fromLibrary') => {
    const picture = await picturePicker[source]({ isSquare: true });
    if (picture) {
      await upload.mutateAsync(picture).catch((failure) => fail(describeFailure(failure, 'Upload failed')));
    } else if (source === 'fromCamera' && (await isCameraRefused())) {
      fail('Camera permission is required.');
    }
  };
  const removeAvatar = () => removal.mutateAsync().catch(() => fail(t('common.error')));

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
          ? [{ label: t('profile.removePhoto'), variant: 'danger', onPress: removeAvatar } as const]
          : []),
        { label: t('common.cancel'), variant: 'ghost' },
      ],
    });

  return {
    profile,
    handleAvatarPress,
    handlePictureFailure: setFailedUrl,
    isUploading: upload.isPending || removal.isPending,
  };
}
