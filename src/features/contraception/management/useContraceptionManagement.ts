/*
 * Supplies the management screen with the methods, today's answer about the pill, and the actions
 * on them. One list is split into the active method and the history, so both change together when
 * it is fetched anew.
 */
import {
  useContraceptionMethods,
  useDeactivateContraceptionMethod,
  useIntakeByDate,
  useRecordIntake,
} from '@ambrel/api-client';
import { DAILY_INTAKE_METHODS, formatDate } from '@ambrel/domain';
import { useRouter } from 'expo-router';

import { useI18nContext } from '@/i18n';
import { useToday } from '@/shell';
import { useConfirm, useSave } from '@/ui';

export function useContraceptionManagement() {
  const { t } = useI18nContext();
  const router = useRouter();
  const confirm = useConfirm();
  const { data: methods, isLoading, isError, refetch } = useContraceptionMethods();
  const { data: intake } = useIntakeByDate({ date: useToday() });
  const { mutateAsync: deactivate } = useDeactivateContraceptionMethod();
  const { mutateAsync: recordIntake } = useRecordIntake();
  // Two separate savers, so that stopping a method and answering for the pill each have their own
  // pending flag.
  const { save, isSaving: isStopping } = useSave();
  const { save: savePill, isSaving: isRecordingIntake } = useSave();

  const active = methods?.find(({ isActive }) => isActive);
  // The day is read at the press itself. A missed pill is recorded as well, with taken as false,
  // which keeps it apart from a day without an answer.
  const record = (taken: boolean) => savePill(() => recordIntake({ date: formatDate(new Date()), taken }));

  return {
    isLoading,
    isError: isError && !methods,
    refetch,
    active,
    history: methods?.filter(({ isActive }) => !isActive) ?? [],
    showIntakeTracker: active !== undefined && DAILY_INTAKE_METHODS.includes(active.type),
    todayIntake: { hasRecord: intake?.hasRecord ?? false, taken: intake?.taken ?? false },
    isRecordingIntake,
    isStopping,
    // Without an id the edit screen starts a new method; the same route with an id changes a
    // stored one.
    handleAddOrSwitch: () => router.push('/(app)/contraception/edit'),
    handleEdit: (id: string) => router.push({ pathname: '/(app)/contraception/edit', params: { id } }),
    handleOpenDetail: (id: string) => router.push({ pathname: '/(app)/contraception/[id]', params: { id } }),
    // Nothing is stopped by this call itself. The request goes out only when she confirms in the
    // dialog, and cancel has no action of its own.
    handleDeactivate: (id: string) =>
      confirm({
        title: t('contraception.manage.deactivate'),
        message: t('contraception.manage.deactivateConfirm'),
        icon: 'close-circle-outline',
        actions: [
          {
            label: t('contraception.manage.deactivate'),
            variant: 'danger',
            onPress: () => save(() => deactivate(id)),
          },
          { label: t('common.cancel'), variant: 'ghost' },
        ],
      }),
    handlePillTaken: () => record(true),
    handlePillMissed: () => record(false),
  };
}
