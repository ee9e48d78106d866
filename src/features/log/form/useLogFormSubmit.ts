import { addBreadcrumb, BreadcrumbCategory, useDeleteDailyLog, useUpsertDailyLog } from '@ambrel/api-client';
import { useState } from 'react';

import { useHealthSync } from '@/features/health-sync';
import { useI18nContext } from '@/i18n';
import { haptics, useConfirm, useSnackbar } from '@/ui';
import { toBleedingOnly, toDayChange } from './dayChange';
import { isUnsaved, type LogFormStore } from './logFormStore';
import { useBleedingClassificationPrompt } from './useBleedingClassificationPrompt';
import { useSaveTests } from './useSaveTests';

interface LogFormSubmit {
  date: string;
  store: LogFormStore;
  clearDraft: () => Promise<void>;
  /** There is nothing left to do here. */
  onDone: () => void;
}

export function useLogFormSubmit({ date, store, clearDraft, onDone }: LogFormSubmit) {
  const { t } = useI18nContext();
  const confirm = useConfirm();
  const { show } = useSnackbar();
  const { mutateAsync: upsert } = useUpsertDailyLog();
  const { mutateAsync: deleteLog, isPending: isDeleting } = useDeleteDailyLog();
  const saveTests = useSaveTests({ date, store });
  const { handleBleedingResult } = useBleedingClassificationPrompt();
  const { exportDailyLog } = useHealthSync();
  const [isSaving, setIsSaving] = useState(false);

  const showFailure = () => show({ message: t('alert.logSaveError'), type: 'error' });

  const handleSave = async () => {
    const { form, changes } = store.getState();
    const day = toDayChange(form);
    if ('errorKey' in day) return show({ message: t(day.errorKey), type: 'error' });

    const finish = () => {
      store.markSaved(changes);
      haptics.success();
      if (!isUnsaved(store.getState())) onDone(); // she may have gone on typing
    };

    setIsSaving(true);
    try {
      const result = await upsert({ date, ...day.change });
      store.markStored(result);
      addBreadcrumb({
        category: BreadcrumbCategory.DAILY_LOG,
        message: 'log saved',
        data: { source: 'MANUAL' },
      });
      await saveTests(form.testPhotos, result.testPhotos);
      if (store.getState().changes === changes) await clearDraft();

      const { bleedingIntensity } = form;
      void exportDailyLog({
        date,
        source: 'MANUAL',
        bleedingIntensity: bleedingIntensity ?? undefined,
        temperature: day.change.temperature ?? undefined,
      });
      if (!handleBleedingResult({ result, date, bleedingIntensity, onResolved: finish })) finish();
    } catch {
      showFailure();
    } finally {
      setIsSaving(false);
    }
  };

  const remove = async (request: () => Promise<unknown>) => {
    try {
      await request();
      await clearDraft();
      haptics.success();
      onDone();
    } catch {
      showFailure();
    }
  };
  const deleteAll = () =>
    remove(async () => {
      await deleteLog(date);
      store.reset(null);
    });
  const keepBleedingOnly = () =>
    remove(async () => store.reset(await upsert({ date, ...toBleedingOnly(store.getState().form) })));

  const handleDelete = () => {
    const hasBleeding = store.getState().form.bleedingIntensity !== null;
    const cancel = { label: t('common.cancel'), variant: 'ghost' } as const;
    confirm({
      icon: 'trash-outline',
      title: t(hasBleeding ? 'log.deleteBleedingTitle' : 'log.deleteTitle'),
      message: t(hasBleeding ? 'log.deleteBleedingMessage' : 'log.deleteMessage'),
      actions: hasBleeding
        ? [
            { label: t('log.deleteAll'), variant: 'danger', onPress: deleteAll },
            { label: t('log.keepBleedingOnly'), variant: 'outline', onPress: keepBleedingOnly },
            cancel,
          ]
        : [{ label: t('common.delete'), variant: 'danger', onPress: deleteAll }, cancel],
    });
  };

  return { handleSave, handleDelete, isSaving, isDeleting };
}
