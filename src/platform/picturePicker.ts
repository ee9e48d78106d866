import * as ImagePicker from 'expo-image-picker';

import type { LocalFile } from './localFile';
import { forPlace, type PicturePlace } from './lostPicture';
import { askOtherApp } from './otherApp';

const options: ImagePicker.ImagePickerOptions = { mediaTypes: ['images'], allowsEditing: true, quality: 0.8 };

interface PictureWish {
  /** Where the picture belongs. See `takeLostPicture`: it may come only after a new start. */
  place: PicturePlace;
  /** For a place that shows no other shape. */
  isSquare?: boolean;
}

/** Lets her choose a picture and crop it. Null when she chose none, or when the phone can't or may not. */
export const picturePicker = {
  fromLibrary: (wish: PictureWish) => pick(ImagePicker.launchImageLibraryAsync, wish),
  fromCamera: (wish: PictureWish) => pick(ImagePicker.launchCameraAsync, wish),
};

/** The picture that she chose after the phone had ended the app. See `lostPicture.ts`. */
export const pendingPicture = (): Promise<LocalFile | null> => pictureOf(ImagePicker.getPendingResultAsync);

/** The camera asks for leave by itself, and the picture library needs none. */
export async function isCameraRefused(): Promise<boolean> {
  const { status } = await ImagePicker.getCameraPermissionsAsync();
  return status === ImagePicker.PermissionStatus.DENIED;
}

function pick(open: typeof ImagePicker.launchCameraAsync, { place, isSquare = false }: PictureWish) {
  const choose = () => open({ ...options, ...(isSquare && { aspect: [1, 1] }) });
  return pictureOf(() => forPlace(place, () => askOtherApp(choose)));
}

async function pictureOf(
  ask: () => ReturnType<typeof ImagePicker.getPendingResultAsync>,
): Promise<LocalFile | null> {
  try {
    const answer = await ask();
    const picture = answer && 'assets' in answer && answer.assets?.[0];
    if (!picture) return null;
    const { uri, fileName, mimeType } = picture;
    return { uri, name: fileName ?? 'picture.jpg', type: mimeType ?? 'image/jpeg' };
  } catch {
    return null;
  }
}
