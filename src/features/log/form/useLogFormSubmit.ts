/*
 * Sends the day's form to the service and runs the dialog that deletes a day. A save takes a
 * snapshot from the store, sends the change, gives the answer back to the store, then sends the
 * tests and starts the health export. The form counts as saved only at the end, and a prompt about
 * the bleeding may put that off. Both ways of removing reset the store with what is left, and
 * `onDone` follows once the removal has succeeded.
 */
import {
  addBreadcrumb,
  BreadcrumbCategory,
  useChangeDay,
  useDeleteDailyLog,
  useUpsertDailyLog,
  type DailyLog,
} from '@ambrel/api-client';

import { useHealthSync } from '@/features/health-sync';
import { useI18nContext } from '@/i18n';
import { useConfirm, useSave, useSnackbar } from '@/ui';
import { toBleedingOnly, toDayChange } from './dayChange';
import { useLogFormStore } from './LogFormContext';
import { isUnsaved } from './logFormStore';
import { findError, toDay } from './logFormValue';
import { useBleedingClassificationPrompt } from './useBleedingClassificationPrompt';
import { useSaveTests } from './useSaveTests';

/** Saves the day or deletes it. `onDone` is called when there is nothing left to do here. */
export function useLogFormSubmit(onDone: () => void) {
  const store = useLogFormStore();
  const { date } = store;
  const { t } = useI18nContext();
  const confirm = useConfirm();
  const { show } = useSnackbar();
  const { save } = useSave();
  // A second `useSave`, so that `isDeleting` follows removals and not ordinary saves.
  const { save: saveRemoval, isSaving: isDeleting } = useSave();
  const { mutateAsync: changeDay } = useChangeDay();
  const { mutateAsync: upsert } = useUpsertDailyLog();
  const { mutateAsync: deleteLog } = useDeleteDailyLog();
  const saveTests = useSaveTests();
  const { handleBleedingResult } = useBleedingClassificationPrompt();
  const { exportDailyLog } = useHealthSync();
  const messages = { failure: t('alert.logSaveError') };

  const sendDay = async () => {
    // Reassigned by `onLatest`: the snapshot marked as saved must be the one that the sent change
    // was built from.
    let sent = store.send();
    const changeNow = () => toDayChange(store.getState());
    // Lists and the bleeding are sent whole: what others have written into them meanwhile must be in it.
    const onLatest = (stored: DailyLog | null) => {
      store.follow(stored);
      sent = store.send();
      return changeNow();
    };
    const change = changeNow();
    // An empty list is still an array, and `noBleedingConfirmed: false` is still defined, so both
    // go through `changeDay`. A change of plain values alone goes to `upsert`.
    const isWhole = change.noBleedingConfirmed !== undefined || Object.values(change).some(Array.isArray);
    const result = await (isWhole ? changeDay({ date, change: onLatest }) : upsert({ date, ...change }));
    const { form, changes } = sent;
    store.markStored(result);
    addBreadcrumb({
      category: BreadcrumbCategory.DAILY_LOG,
      message: 'log saved',
      data: { source: 'MANUAL' },
    });
    // If a test fails, this throws with the day already stored: the export and `finish` are
    // skipped.
    await saveTests(form.testPhotos, result.testPhotos);

    // Taken from the snapshot, not from the live form, which may have moved on during the
    // requests. The export isn't awaited, so the save doesn't wait for it.
    const { bleedingIntensity, temperature } = toDay(form);
    void exportDailyLog({
      date,
      source: 'MANUAL',
      bleedingIntensity: bleedingIntensity ?? undefined,
      temperature: temperature ?? undefined,
    });
    const finish = () => {
      store.markSaved(changes);
      if (!isUnsaved(store.getState())) onDone(); // she may have gone on typing
    };
    // A truthy answer means that the prompt has taken over `finish`; otherwise it runs at once.
    if (!handleBleedingResult({ result, onResolved: finish })) finish();
  };

  const handleSave = async () => {
    const { form, sending } = store.getState();
    if (sending) return; // from another form of the day
    const errorKey = findError(form);
    if (errorKey) return show({ message: t(errorKey), type: 'error' });
    await save(sendDay, messages);
    // `handleSave` returns early while `sending` is set, so leaving it would block later saves.
    store.setState({ sending: null });
  };

  const deleteAll = async () => {
    await deleteLog(date);
    store.reset(null);
  };
  const keepBleedingOnly = async () => {
    const change = (stored: DailyLog | null) => {
      // The stored day goes into the store first, because the reduced day is built from the form
      // as it is after that.
      store.follow(stored);
      return toBleedingOnly(store.getState().form);
    };
    store.reset(await changeDay({ date, change }));
  };
  const remove = (request: () => Promise<void>) => async () => {
    if (await saveRemoval(request, messages)) onDone();
  };

  const handleDelete = () => {
    // Looks at the form, so a flow that she has picked but not saved also brings up the choice to
    // keep the bleeding.
    const hasBleeding = store.getState().form.bleedingIntensity !== null;
    const cancel = { label: t('common.cancel'), variant: 'ghost' } as const;
    confirm({
      icon: 'trash-outline',
      title: t(hasBleeding ? 'log.deleteBleedingTitle' : 'log.deleteTitle'),
      message: t(hasBleeding ? 'log.deleteBleedingMessage' : 'log.deleteMessage'),
      actions: hasBleeding
        ? [
            { label: t('log.deleteAll'), variant: 'danger', onPress: remove(deleteAll) },
            { label: t('log.keepBleedingOnly'), variant: 'outline', onPress: remove(keepBleedingOnly) },
            cancel,
          ]
        : [{ label: t('common.delete'), variant: 'danger', onPress: remove(deleteAll) }, cancel],
    });
  };

  return { handleSave, handleDelete, isDeleting };
}
