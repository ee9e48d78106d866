import * as ImagePicker from 'expo-image-picker';

import { askOtherApp } from './otherApp';
import type { LocalFile } from './localFile';

const options: ImagePicker.ImagePickerOptions = { mediaTypes: ['images'], allowsEditing: true, quality: 0.8 };

interface PictureWish {
  /** For a place that shows no other shape. */
  isSquare?: boolean;
}

/** Lets her choose a picture and crop it. Null when she chose none, or when the phone can't or may not. */
export const picturePicker = {
  fromLibrary: (wish?: PictureWish) => pick(ImagePicker.launchImageLibraryAsync, wish),
  fromCamera: (wish?: PictureWish) => pick(ImagePicker.launchCameraAsync, wish),
};

/** The camera asks for leave by itself, and the picture library needs none. */
export async function isCameraRefused(): Promise<boolean> {
  const { status } = await ImagePicker.getCameraPermissionsAsync();
  return status === ImagePicker.PermissionStatus.DENIED;
}

async function pick(
  open: typeof ImagePicker.launchCameraAsync,
  { isSquare = false }: PictureWish = {},
): Promise<LocalFile | null> {
  try {
    const picture = (await askOtherApp(() => open({ ...options, ...(isSquare && { aspect: [1, 1] }) })))
      .assets?.[0];
    if (!picture) return null;
    const { uri, fileName, mimeType } = picture;
    return { uri, name: fileName ?? 'picture.jpg', type: mimeType ?? 'image/jpeg' };
  } catch {
    return null;
  }
}
