import { useCurrentPregnancy, useUpdateGoal } from '@ambrel/api-client';
import { UserGoal } from '@ambrel/domain';
import { useState } from 'react';

import { useI18nContext } from '@/i18n';
import { useRole } from '@/session';
import { useConfirm, useSave } from '@/ui';

type PregnancySheet = 'begin' | 'end' | 'edit';

export function useGoalSection() {
  const { t } = useI18nContext();
  const { goal: currentGoal, isPregnant } = useRole();
  const { data: currentPregnancy } = useCurrentPregnancy();
  const updateGoal = useUpdateGoal();
  const { save, isSaving } = useSave();
  const confirm = useConfirm();

  const [sheet, setSheet] = useState<PregnancySheet | null>(null);
  // The pregnancy has begun or ended meanwhile: perhaps on another device, or the answer never came.
  if (sheet && isPregnant === (sheet === 'begin')) setSheet(null);

  const changeGoal = (goal: UserGoal) =>
    save(() => updateGoal.mutateAsync({ goal }), {
      success: t('profile.goalUpdated'),
    });

  const handleGoalPress = (goal: UserGoal) => {
    if (goal === currentGoal) return;
    if (goal === UserGoal.PREGNANT) return setSheet('begin');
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
    sheet,
    handleOpenEnd: () => setSheet('end'),
    handleOpenEdit: () => setSheet('edit'),
    handleCloseSheet: () => setSheet(null),
  };
}
