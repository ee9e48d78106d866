import { useActiveMedications, useIntakesOfMedications, useLogIntake } from '@ambrel/api-client';
import { addToDay, type IntakeStatus } from '@ambrel/domain';

import { useToday } from '@/shell';
import { haptics, useSnackbar } from '@/ui';
import { doseTakenNow, isDueOn, intakeDays, reminderOf, wasMissedOn } from './medicationDays';

/** How far back a dose shows that she was already taking a medication. */
const LOOK_BACK_DAYS = 8;

/** What she has to take today, and what has no record for yesterday. */
export function useMedicationReminders() {
  const today = useToday();
  const daysAgo = (days: number) => addToDay(today, -days);
  const yesterday = daysAgo(1);

  const { data: medications, isLoading } = useActiveMedications();
  const due = (medications ?? []).filter((medication) => isDueOn(medication, today));
  const intakes = useIntakesOfMedications(
    due.map(({ id }) => id),
    intakeDays({ from: daysAgo(LOOK_BACK_DAYS), to: today }),
  );
  const { logIntake, isPending } = useLogIntakeWithMessage();

  return {
    reminders: due.map((medication) => reminderOf(medication, today, intakes.data ?? [])),
    missedYesterday: due
      .filter((medication) => intakes.data && wasMissedOn(medication, yesterday, intakes.data))
      .map(({ id, name }) => ({ medicationId: id, name })),
    handleTake: ({ medicationId }: { medicationId: string }) =>
      logIntake({ id: medicationId, input: doseTakenNow() }, TAKEN_MESSAGES),
    handleMarkYesterday: ({ medicationId, status }: { medicationId: string; status: IntakeStatus }) =>
      logIntake({ id: medicationId, input: { date: yesterday, status } }, YESTERDAY_MESSAGES),
    isLoading: isLoading || intakes.isLoading,
    isTaking: isPending,
  };
}

// These have no text in the catalogs.
const TAKEN_MESSAGES = { success: 'Medication taken', error: 'Failed to log medication' };
const YESTERDAY_MESSAGES = {
  success: 'Yesterday medication updated',
  error: 'Failed to update medication',
};

/** Saves an intake and shows whether that succeeded. */
function useLogIntakeWithMessage() {
  const snackbar = useSnackbar();
  const { mutate, isPending } = useLogIntake();
  const logIntake = (intake: Parameters<typeof mutate>[0], messages: typeof TAKEN_MESSAGES) =>
    mutate(intake, {
      onSuccess: () => {
        haptics.success();
        snackbar.show({ type: 'success', message: messages.success });
      },
      onError: () => snackbar.show({ type: 'error', message: messages.error }),
    });
  return { logIntake, isPending };
}
