import { useCurrentPregnancy, useUpdateGoal } from '@ambrel/api-client';
import { UserGoal } from '@ambrel/domain';
import { useState } from 'react';

import { useI18nContext } from '@/i18n';
import { useRole } from '@/session';
import { useConfirm, useSave } from '@/ui';

export function useGoalSection() {
  const { t } = useI18nContext();
  const { goal: currentGoal, isPregnant } = useRole();
  const { data: currentPregnancy } = useCurrentPregnancy();
  const updateGoal = useUpdateGoal();
  const { save, isSaving } = useSave();
  const confirm = useConfirm();

  const [showPregnancyWizard, setShowPregnancyWizard] = useState(false);
  const [showEndPregnancySheet, setShowEndPregnancySheet] = useState(false);
  const [showPregnancyEditSheet, setShowPregnancyEditSheet] = useState(false);

  const changeGoal = (goal: UserGoal) =>
    save(() => updateGoal.mutateAsync({ goal }), {
      success: t('profile.goalUpdated'),
    });

  const handleGoalPress = (goal: UserGoal) => {
    if (goal === currentGoal) return;
    if (goal === UserGoal.PREGNANT) return setShowPregnancyWizard(true);
    if (goal === UserGoal.POSTPARTUM) return; // begins with a birth only
    if (!isPregnant) return void changeGoal(goal);

    confirm({
      icon: 'alert-circle-outline',
      title: t('profile.leavePregnancyTitle'),
      message: t('profile.leavePregnancyMessage'),
      actions: [
        { label: t('common.confirm'), variant: 'danger', onPress: () => changeGoal(goal) },
        { label: t('common.cancel'), variant: 'ghost' },
      ],
    });
  };

  return {
    currentGoal,
    isPregnant,
    currentPregnancy,
    isUpdating: isSaving,
    handleGoalPress,
    showPregnancyWizard,
    handleClosePregnancyWizard: () => setShowPregnancyWizard(false),
    showEndPregnancySheet,
    handleOpenEndPregnancy: () => setShowEndPregnancySheet(true),
    handleCloseEndPregnancy: () => setShowEndPregnancySheet(false),
    showPregnancyEditSheet,
    handleOpenPregnancyEdit: () => setShowPregnancyEditSheet(true),
    handleClosePregnancyEdit: () => setShowPregnancyEditSheet(false),
  };
}
