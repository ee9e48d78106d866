/*
 * Deletes the cycle data on the service and then what the phone keeps of it, once she has
 * confirmed twice. The outcome reaches her through the messages given to `save`.
 */
import { useResetCycleData } from '@ambrel/api-client';

import { deleteOurHealthData } from '@/features/health-sync';
import { leaveConversation } from '@/features/smart-log';
import { useI18nContext } from '@/i18n';
import { plainStore } from '@/platform/plainStore';
import { redrawWidget } from '@/platform/widget/redrawWidget';
import { clearWidgetData } from '@/platform/widget/widgetData';
import { useSave } from '@/ui';
import { useConfirmTwice } from '../useConfirmTwice';

export function useDataPrivacySection() {
  const { t } = useI18nContext();
  const confirmTwice = useConfirmTwice();
  const { mutateAsync: resetCycleData } = useResetCycleData();
  const { save, isSaving: isDeletingCycleData } = useSave();

  // The service comes first: if it refuses, the error goes to `save` and nothing on the phone is
  // touched. After that, `allSettled` lets each local step run even if another fails, and a failed
  // one doesn't turn the result into an error. The widget is redrawn after its data is cleared, or
  // it could draw the old data again.
  const deleteCycleData = async () => {
    await resetCycleData();
    leaveConversation();
    // What the phone itself keeps of her cycle goes, too.
    await Promise.allSettled([
      clearWidgetData().then(redrawWidget),
      plainStore.remove('ambrel:log-draft'),
      deleteOurHealthData(),
    ]);
  };

  const handleDeleteCycleData = () =>
    confirmTwice({
      title: t('alert.deleteCycleDataTitle'),
      message: t('alert.deleteCycleDataMessage'),
      sureTitle: t('alert.deleteCycleDataConfirmTitle'),
      sureMessage: t('alert.deleteCycleDataConfirmMessage'),
      sureLabel: t('alert.deleteCycleDataConfirmButton'),
      // `save` gets the function and not a running promise, so the deletion starts inside it.
      onConfirm: () =>
        save(deleteCycleData, {
          success: t('alert.cycleDataDeleted'),
          failure: t('alert.deleteCycleDataError'),
        }),
    });

  return { handleDeleteCycleData, isDeletingCycleData };
}
