import { useCurrentPregnancy, useDeletePregnancy, useUpdatePregnancy } from '@ambrel/api-client';
import { addToDay, dateOfDay, LONGEST_PREGNANCY_DAYS } from '@ambrel/domain';
import { useState } from 'react';

import { useI18nContext } from '@/i18n';
import { useToday } from '@/shell';
import { useConfirm, useSave } from '@/ui';

export function usePregnancyEditSheet({ onClose }: { onClose: () => void }) {
  const { t } = useI18nContext();
  const today = useToday();
  const { data: pregnancy, isPending } = useCurrentPregnancy();
  const updatePregnancy = useUpdatePregnancy();
  const deletePregnancy = useDeletePregnancy();
  const { save, isSaving } = useSave();
  const confirm = useConfirm();

  // What she has picked outlives the closing of the sheet, until the record itself changes.
  const storedDueDate = pregnancy?.dueDate.slice(0, 10) ?? '';
  const [dueDate, setDueDate] = useState(storedDueDate);
  const [shownDueDate, setShownDueDate] = useState(storedDueDate);
  if (storedDueDate !== shownDueDate) {
    setShownDueDate(storedDueDate);
    setDueDate(storedDueDate);
  }
  const canSave = !!dueDate && dueDate !== storedDueDate && !isSaving;

  const saveAndClose = async (work: () => Promise<unknown>, success: string) => {
    if (await save(work, { success })) onClose();
  };
  const handleSave = async () => {
    if (canSave)
      await saveAndClose(() => updatePregnancy.mutateAsync({ dueDate }), t('pregnancy.edit.saved'));
  };
  const handleDelete = () =>
    confirm({
      icon: 'alert-circle-outline',
      title: t('pregnancy.edit.deleteConfirmTitle'),
      message: t('pregnancy.edit.deleteConfirmMessage'),
      actions: [
        {
          label: t('pregnancy.edit.deleteButton'),
          variant: 'danger',
          onPress: () => saveAndClose(() => deletePregnancy.mutateAsync(), t('pregnancy.edit.deleted')),
        },
        { label: t('common.cancel'), variant: 'ghost' },
      ],
    });

  return {
    dueDate,
    setDueDate,
    dueDateMinDate: dateOfDay(today),
    dueDateMaxDate: dateOfDay(addToDay(today, LONGEST_PREGNANCY_DAYS)),
    canSave,
    isSubmitting: isSaving,
    isLoading: isPending,
    handleSave,
    handleDelete,
  };
}
