/*
 * Gathers what the medication page shows and does. The id from the route feeds two queries, the
 * medication and its last seven days of intakes, and two helpers add the actions. Each intake gets
 * its day on her calendar here, and both takenToday and the list rely on it. Changes go through
 * save, with one instance for intakes and another for the life cycle, so marking a dose doesn't
 * put the pause button into its loading state.
 */
import {
  couldNotLoad,
  useDeactivateMedication,
  useLogIntake,
  useMedication,
  useMedicationIntakes,
  useTakeDose,
  useUpdateIntake,
  useUpdateMedication,
  type Medication,
  type MedicationIntake,
} from '@ambrel/api-client';
import { addToDay, dayOfIntake, doseTakenNow, hasDailyPlan, intakeDays, IntakeStatus } from '@ambrel/domain';
import { useRouter } from 'expo-router';
import { useState } from 'react';

import { useI18nContext } from '@/i18n';
import { useToday } from '@/shell';
import {
  useConfirm,
  useGoBack,
  useRouteParams,
  useSave,
  useSnackbar,
  type ConfirmAction,
  type ConfirmOptions,
} from '@/ui';
import { medicationFacts } from './medicationFacts';

/** Today and the six days before it. */
const HISTORY_DAYS = 7;

export function useMedicationDetail() {
  const { t, locale } = useI18nContext();
  const { show } = useSnackbar();
  const router = useRouter();
  const { id = '' } = useRouteParams<'id'>();
  const today = useToday();
  const [isBackfillOpen, setIsBackfillOpen] = useState(false);

  const { data: medication, refetch, isLoading } = useMedication(id);
  const history = useIntakesOfLastDays(id, today);

  // facts stays empty until there is a medication. takenToday wants the status TAKEN on today
  // itself, so an intake that is missed or late leaves the button open.
  return {
    medication,
    facts: medication ? medicationFacts({ medication, today, locale, t }) : [],
    isLoading: isLoading || history.isLoading,
    refetch,
    history,
    takenToday: history.intakes.some(({ day, status }) => day === today && status === IntakeStatus.TAKEN),
    ...useIntakeActions(id, medication),
    ...useLifecycle(id),
    isBackfillOpen,
    openBackfill: () => setIsBackfillOpen(true),
    closeBackfill: () => setIsBackfillOpen(false),
    handleBackfillSuccess: (count: number) =>
      show({ message: t('medications.backfill.success', { count }), type: 'success' }),
    handleEdit: () => router.push({ pathname: '/(app)/add-medication', params: { editId: id } }),
  };
}

/** An intake, and the day on her own calendar that it counts for. */
export type DayIntake = MedicationIntake & { day: string };

/** The newest first. */
function useIntakesOfLastDays(id: string, today: string) {
  // Both ends count, hence the 1: with 7 days and today at 2025-06-10, it goes back 6 days to
  // 2025-06-04.
  const from = addToDay(today, 1 - HISTORY_DAYS);
  const asked = useMedicationIntakes(id, intakeDays({ from, to: today }));
  // The day is worked out first, because the filter and the sort both need it. The filter holds
  // the list to the seven days on her calendar, whatever the query returned. Within one day the
  // later takenAt comes first, and an intake without one goes last.
  const intakes = (asked.data ?? [])
    .map((intake): DayIntake => ({ ...intake, day: dayOfIntake(intake) }))
    .filter(({ day }) => from <= day && day <= today)
    .sort((a, b) => b.day.localeCompare(a.day) || (b.takenAt ?? '').localeCompare(a.takenAt ?? ''));
  // onRetry is set only when the load failed, and the screen reads its presence as the sign of
  // that.
  return {
    intakes,
    isLoading: asked.isLoading,
    onRetry: couldNotLoad(asked) ? () => void asked.refetch() : undefined,
  };
}

/** What she can choose for an intake afterwards. */
const CORRECTIONS = [
  { status: IntakeStatus.TAKEN, variant: 'primary' },
  { status: IntakeStatus.MISSED, variant: 'danger' },
  { status: IntakeStatus.SKIPPED, variant: 'outline' },
] as const;

function useIntakeActions(id: string, medication?: Medication) {
  const { t } = useI18nContext();
  const confirm = useConfirm();
  const { mutateAsync: takeDose } = useTakeDose();
  const { mutateAsync: logIntake } = useLogIntake();
  const { mutateAsync: updateIntake } = useUpdateIntake();
  const { save, isSaving } = useSave();

  // Sends the status alone: the request names neither the day nor takenAt.
  const correct = (intake: MedicationIntake, status: IntakeStatus) =>
    save(() => updateIntake({ id: intake.id, input: { status } }));

  return {
    // With a daily plan takeDose gets just the id; otherwise an intake is logged with what
    // doseTakenNow supplies.
    handleMarkTaken: () =>
      save(() =>
        medication && hasDailyPlan(medication) ? takeDose({ id }) : logIntake({ id, input: doseTakenNow() }),
      ),
    isMarkingTaken: isSaving,
    // The choices come from CORRECTIONS, so LATE can stand on an intake but can't be picked here.
    handleEditIntake: (intake: MedicationIntake) =>
      confirm({
        title: t('medications.intake.editTitle'),
        actions: [
          ...CORRECTIONS.map(({ status, variant }) => ({
            label: t(`medications.intake.status.${status}`),
            variant,
            onPress: () => correct(intake, status),
          })),
          { label: t('common.cancel'), variant: 'ghost' },
        ],
      }),
  };
}

/** Pausing, archiving and taking up again, each after a question. */
function useLifecycle(id: string) {
  const { t } = useI18nContext();
  const confirm = useConfirm();
  const goBack = useGoBack();
  const { mutateAsync: update } = useUpdateMedication();
  const { mutateAsync: deactivate } = useDeactivateMedication();
  const { save, isSaving } = useSave();

  // Puts a cancel action after the one that does the work, so no question comes without a way out.
  const ask = (question: ConfirmOptions, action: ConfirmAction) =>
    confirm({ ...question, actions: [action, { label: t('common.cancel'), variant: 'ghost' }] });

  // Goes back only if save resolves to something truthy; otherwise she stays on the page.
  const leaveAfter = async (work: () => Promise<unknown>) => {
    if (await save(work)) goBack();
  };

  return {
    isUpdating: isSaving,
    handlePause: () =>
      ask(
        {
          title: t('medications.lifecycle.confirmPause'),
          message: t('medications.lifecycle.pauseDescription'),
          icon: 'pause-circle-outline',
        },
        {
          label: t('medications.lifecycle.pause'),
          // Pausing is an update of isActive, while archiving below goes through the deactivate
          // call.
          onPress: () => leaveAfter(() => update({ id, input: { isActive: false } })),
        },
      ),
    handleArchive: () =>
      ask(
        {
          title: t('medications.lifecycle.confirmArchive'),
          message: t('medications.lifecycle.archiveDescription'),
          icon: 'archive-outline',
        },
        {
          label: t('medications.lifecycle.archive'),
          variant: 'danger',
          onPress: () => leaveAfter(() => deactivate(id)),
        },
      ),
    // Uses save without leaveAfter, so she stays on the page of the medication that she took up
    // again.
    handleReactivate: () =>
      ask(
        { title: t('medications.lifecycle.confirmReactivate'), icon: 'play-circle-outline' },
        {
          label: t('medications.lifecycle.reactivate'),
          onPress: () => save(() => update({ id, input: { isActive: true, endDate: null } })), // it would end again at once
        },
      ),
  };
}
