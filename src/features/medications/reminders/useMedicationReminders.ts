import {
  couldNotLoad,
  useActiveMedications,
  useIntakesOfMedications,
  useLogIntake,
} from '@ambrel/api-client';
import { addToDay, doseTakenNow, intakeDays, type IntakeStatus } from '@ambrel/domain';

import { useLastTime } from '@/platform/lastTime';
import { useToday } from '@/shell';
import { useSave } from '@/ui';
import { isDueOn, reminderOf, wasMissedOn } from './medicationDays';

/** How far back a dose shows that she was already taking a medication. */
const LOOK_BACK_DAYS = 8;

/** What she has to take today, and what has no record for yesterday. */
export function useMedicationReminders() {
  const today = useToday();
  const daysAgo = (days: number) => addToDay(today, -days);
  const yesterday = daysAgo(1);

  const medications = useActiveMedications();
  useLastTime('medications', medications.data?.length);
  const due = (medications.data ?? []).filter((medication) => isDueOn(medication, today));
  const intakes = useIntakesOfMedications(
    due.map(({ id }) => id),
    intakeDays({ from: daysAgo(LOOK_BACK_DAYS), to: today }),
  );
  const { mutateAsync: logIntake } = useLogIntake();
  const { save, isSaving } = useSave();

  return {
    reminders: due.map((medication) => reminderOf(medication, today, intakes.data ?? [])),
    missedYesterday: due
      .filter((medication) => intakes.data && wasMissedOn(medication, yesterday, intakes.data))
      .map(({ id, name }) => ({ medicationId: id, name })),
    handleTake: ({ medicationId }: { medicationId: string }) =>
      save(() => logIntake({ id: medicationId, input: doseTakenNow() }), TAKEN_MESSAGES),
    handleMarkYesterday: ({ medicationId, status }: { medicationId: string; status: IntakeStatus }) =>
      save(() => logIntake({ id: medicationId, input: { date: yesterday, status } }), YESTERDAY_MESSAGES),
    isLoading: medications.isLoading || intakes.isLoading,
    /** Without what she has taken, each dose would look open, and she might take it twice. */
    hasFailed: couldNotLoad(medications) || couldNotLoad(intakes),
    refetch: () => void (couldNotLoad(medications) ? medications : intakes).refetch(),
    isTaking: isSaving,
  };
}

// These have no text in the catalogs.
const TAKEN_MESSAGES = { success: 'Medication taken', failure: 'Failed to log medication' };
const YESTERDAY_MESSAGES = {
  success: 'Yesterday medication updated',
  failure: 'Failed to update medication',
};
