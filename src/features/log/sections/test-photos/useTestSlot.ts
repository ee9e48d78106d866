import { DAILY_LOGS_KEY } from '@ambrel/api-client';
import type { TestPhotoType } from '@ambrel/domain';
import { useQueryClient } from '@tanstack/react-query';
import { useRef } from 'react';

import { useI18nContext } from '@/i18n';
import { picturePicker } from '@/platform/picturePicker';
import { useConfirm } from '@/ui';
import { useLogFormFields, useLogFormStore, useLogFormValue } from '../../form/LogFormContext';
import { NEW_LINE_INTENSITY } from '../../form/logFormValue';
import { logScreenOf } from '../../form/openDays';

/** One kind of test on this day. Of several entries it shows the first; the others stay as they are. */
export function useTestSlot(testType: TestPhotoType) {
  const { t } = useI18nContext();
  const confirm = useConfirm();
  const store = useLogFormStore();
  const { addTestPhoto, updateTestPhoto, setTestPicture } = useLogFormFields();
  const entry = useLogFormValue((form) => form.testPhotos.find((test) => test.testType === testType));
  const handlePictureError = useFreshPicture(entry?.uri);

  // looked up at the moment of the change: the list may have changed while she chose a picture
  const indexNow = () => store.getState().form.testPhotos.findIndex((test) => test.testType === testType);

  const takePicture = async (source: keyof typeof picturePicker) => {
    const picture = await picturePicker[source]({ place: `${logScreenOf(store.date)}#${testType}` });
    if (picture) setTestPicture({ testType, uri: picture.uri });
  };

  const choosePicture = () =>
    confirm({
      title: t('log.addPhoto'),
      icon: 'camera-outline',
      actions: [
        { label: t('log.photoCamera'), onPress: () => takePicture('fromCamera') },
        { label: t('log.photoLibrary'), variant: 'outline', onPress: () => takePicture('fromLibrary') },
        { label: t('common.cancel'), variant: 'ghost' },
      ],
    });

  return {
    entry,
    add: () => addTestPhoto({ uri: null, testType, lineIntensity: NEW_LINE_INTENSITY, notes: '' }),
    setLineIntensity: (value: number) =>
      updateTestPhoto({ index: indexNow(), field: 'lineIntensity', value }),
    choosePicture,
    handlePictureError,
  };
}

/** The address of a stored picture holds for an hour. One that fails is asked for anew, once. */
function useFreshPicture(uri: string | null | undefined) {
  const cache = useQueryClient();
  const lastFailed = useRef<string>(undefined);
  return () => {
    if (!uri || !/^https?:/i.test(uri) || uri === lastFailed.current) return;
    lastFailed.current = uri;
    void cache.invalidateQueries({ queryKey: DAILY_LOGS_KEY });
  };
}
