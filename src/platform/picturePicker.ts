import * as ImagePicker from 'expo-image-picker';

import { askOtherApp } from './otherApp';
import type { LocalFile } from './localFile';

const options: ImagePicker.ImagePickerOptions = { mediaTypes: ['images'], allowsEditing: true, quality: 0.8 };

/** Lets her choose a picture and crop it. Null when she chose none, or when the phone can't or may not. */
export const picturePicker = {
  fromLibrary: () => pick(ImagePicker.launchImageLibraryAsync),
  fromCamera: () => pick(ImagePicker.launchCameraAsync),
};

async function pick(open: typeof ImagePicker.launchCameraAsync): Promise<LocalFile | null> {
  try {
    const picture = (await askOtherApp(() => open(options))).assets?.[0];
    if (!picture) return null;
    const { uri, fileName, mimeType } = picture;
    return { uri, name: fileName ?? 'picture.jpg', type: mimeType ?? 'image/jpeg' };
  } catch {
    return null;
  }
}
