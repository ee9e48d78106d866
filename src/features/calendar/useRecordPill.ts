import { useRecordIntake } from '@ambrel/api-client';

import { useI18nContext } from '@/i18n';
import { useSave, useSnackbar } from '@/ui';

/** Writes down whether the pill of a day was taken, and says so. */
export function useRecordPill(date: string) {
  const { t } = useI18nContext();
  const { show } = useSnackbar();
  const { save, isSaving: isRecordingPill } = useSave();
  const { mutateAsync: recordIntake } = useRecordIntake();

  const record = async (taken: boolean) => {
    await recordIntake({ date, taken });
    if (taken) show({ message: t('snackbar.pillRecorded'), type: 'success' });
    else show({ message: t('snackbar.missedPillRecorded'), type: 'info' });
  };
  /** Answers whether it worked. */
  const recordPill = (taken: boolean) =>
    save(() => record(taken), { failure: t('snackbar.failedRecordPill') });

  return { recordPill, isRecordingPill };
}
