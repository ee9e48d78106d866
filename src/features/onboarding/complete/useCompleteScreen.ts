import { currentUserQuery, useCompleteOnboarding } from '@ambrel/api-client';
import { UserGoal } from '@ambrel/domain';
import { useQueryClient } from '@tanstack/react-query';

import { useI18nContext } from '@/i18n';
import { useOnboardingStore } from '@/session';
import { useSave } from '@/ui';
import { completionBody } from './completionBody';

export function useCompleteScreen() {
  const { t } = useI18nContext();
  const cache = useQueryClient();
  const { data, reset } = useOnboardingStore();
  const { mutateAsync: complete } = useCompleteOnboarding();
  const { save, isSaving: isPending } = useSave();

  const handleComplete = async () => {
    const body = completionBody(data);
    if (!body) return;
    const isDone = await save(() => complete(body), { failure: t('alert.onboardingCompleteError') });
    if (!isDone) return;

    // This lets her into the signed-in area.
    cache.setQueryData(
      currentUserQuery.queryKey,
      (user) =>
        user && {
          ...user,
          gender: body.gender,
          // "pregnant" without her answer is a pregnancy that she began on the way and took back
          goal: body.goal ?? (user.goal === UserGoal.PREGNANT ? null : user.goal),
          birthDate: body.birthDate ?? user.birthDate,
          onboardingCompletedAt: new Date().toISOString(),
        },
    );
    reset();
  };

  return { data, handleComplete, isPending };
}
