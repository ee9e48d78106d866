/*
 * Supplies the pictures of a personality type and the two things to do with them. `imagesOf` joins
 * the storage address with the paths for the type. Setting an avatar runs `withPicture` inside
 * `save`: download, temporary file, upload, removal, where an error at any step before the removal
 * rejects the whole save.
 */
import { getStorageBaseUrl, useUploadAvatar } from '@ambrel/api-client';
import { getMbtiStickers } from '@ambrel/domain';

import { share } from '@/platform/share';
import { deleteTemporaryFile, writeTemporaryFile } from '@/platform/temporaryFile';
import { useRole } from '@/session';
import { mbtiTypeInfo, useSave } from '@/ui';
import { typeUrl } from './scores';

export interface GalleryImage {
  key: string;
  url: string;
  label: string;
}

export function useImageGallery(type: string) {
  const { isMale } = useRole();
  const { mutateAsync: uploadAvatar } = useUploadAvatar();
  const { save, isSaving: settingAvatar } = useSave();
  // An unknown type goes by its own letters.
  const typeName = mbtiTypeInfo(type)?.title ?? type;

  const handleSetAvatar = (url: string) =>
    save(() => withPicture(url, uploadAvatar), {
      success: 'Avatar updated!',
      failure: 'Failed to set avatar',
    });

  const handleShare = () => {
    const message = `I'm ${type} — ${typeName}! 🧠\nDiscover your personality type on Ambrel`;
    share({ title: `I'm ${type}!`, message, url: typeUrl(type) }).catch(() => {});
  };

  return { images: imagesOf(type, isMale), typeName, handleSetAvatar, handleShare, settingAvatar };
}

/**
 * Gives an empty list for an unknown type, on which the gallery hides itself.
 */
function imagesOf(type: string, isMale: boolean): GalleryImage[] {
  const info = mbtiTypeInfo(type);
  if (!info) return [];
  const { dark, real, ethereal } = getMbtiStickers(type, isMale ? 'm' : 'f');
  const [first, second] = info.isometric;
  const image = (key: string, label: string, path: string) => ({
    key,
    label,
    url: `${getStorageBaseUrl()}/${path}`,
  });
  return [
    image('dark', 'Dark', dark),
    image('real', 'Realistic', real),
    image('ethereal', 'Ethereal', ethereal),
    image('iso1', 'World 1', first),
    image('iso2', 'World 2', second),
  ];
}

const PICTURE = { name: 'mbti-avatar.png', type: 'image/png' };

/** An answer that is no picture must not become her avatar. */
async function withPicture(url: string, send: (file: { uri: string } & typeof PICTURE) => Promise<unknown>) {
  const response = await fetch(url);
  // `fetch` resolves on a 404 or 500 too, so the status needs its own check.
  if (!response.ok) throw new Error(`The picture answered ${response.status}`);
  const file = await writeTemporaryFile({ ...PICTURE, content: await response.blob() });
  // The upload must be awaited here, or the file would be gone while it is still being sent. The
  // file is removed after a failure too, and the error still reaches `save`.
  try {
    await send({ ...file, ...PICTURE });
  } finally {
    deleteTemporaryFile(file);
  }
}
