/*
 * Removes a test from the day, choosing the way by whether the entry has an id. The service is
 * asked first and the form follows only on success, so a failed deletion leaves the entry where it
 * was.
 */
import { useDeleteTestPhoto } from '@ambrel/api-client';

import { useI18nContext } from '@/i18n';
import { useConfirm, useSave } from '@/ui';
import { useLogFormFields, useLogFormStore } from '../../form/LogFormContext';
import type { LogTestEntry } from '../../form/logFormValue';

/** A test that is stored goes at once, after a question. One that never was just leaves the form. */
export function useTestPhotoDelete() {
  const { t } = useI18nContext();
  const confirm = useConfirm();
  const { save, isSaving: isDeleting } = useSave();
  const { mutateAsync: deleteStored } = useDeleteTestPhoto();
  const store = useLogFormStore();
  const { removeTestPhoto } = useLogFormFields();

  // Looks the entry up in the store at the moment of removal, since the list may have changed
  // while the question or the request was open. If it is already gone, nothing happens.
  const leaveForm = (isIt: (test: LogTestEntry) => boolean) => {
    const index = store.getState().form.testPhotos.findIndex(isIt);
    if (index !== -1) removeTestPhoto(index);
  };

  const deleteTest = async (id: string) => {
    const isDeleted = await save(() => deleteStored(id), { failure: t('log.testPhotoDeleteError') });
    if (isDeleted) leaveForm((test) => test.id === id);
  };

  const requestDelete = (entry: LogTestEntry) => {
    const { id } = entry;
    // Without an id, the object itself is the only thing that tells this entry from others.
    if (id === undefined) return leaveForm((test) => test === entry);
    confirm({
      title: t('log.deleteTestPhotoTitle'),
      message: t('log.deleteTestPhotoMessage'),
      icon: 'trash-outline',
      actions: [
        { label: t('common.delete'), variant: 'danger', onPress: () => deleteTest(id) },
        { label: t('common.cancel'), variant: 'ghost' },
      ],
    });
  };

  return { isDeleting, requestDelete };
}
