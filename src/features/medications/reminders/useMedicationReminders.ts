import {
  couldNotLoad,
  useActiveMedications,
  useIntakesOfMedications,
  useLogIntake,
  useTakeDose,
} from '@ambrel/api-client';
import { addToDay, intakeDays, type IntakeStatus } from '@ambrel/domain';
import { useState } from 'react';

import { medicationName, useI18nContext } from '@/i18n';
import { useLastTime } from '@/platform/lastTime';
import { useToday } from '@/shell';
import { useSave, useWait } from '@/ui';
import { isDueOn, reminderOf, wasMissedOn } from './medicationDays';

/** How far back a dose shows that she was already taking a medication. */
const LOOK_BACK_DAYS = 8;

/** What she has to take today, and what has no record for yesterday. */
export function useMedicationReminders() {
  const { t } = useI18nContext();
  const today = useToday();
  const daysAgo = (days: number) => addToDay(today, -days);
  const yesterday = daysAgo(1);

  const medications = useActiveMedications();
  useLastTime('medications', medications.data?.length);
  const due = (medications.data ?? [])
    .filter((medication) => isDueOn(medication, today))
    .map((medication) => ({ ...medication, name: medicationName(medication.name, t) }));
  const intakes = useIntakesOfMedications(
    due.map(({ id }) => id),
    intakeDays({ from: daysAgo(LOOK_BACK_DAYS), to: today }),
  );
  const isWaiting = useWait(medications.isLoading || intakes.some(({ isLoading }) => isLoading));
  const isLoading = medications.isLoading || isWaiting;

  // She may be pressing a button when the last answers come: none of them moves what stands there already.
  const [late, setLate] = useState<string[] | null>(null);
  if (!isLoading && late === null)
    setLate(due.filter((_medication, place) => !intakes[place]?.data).map(({ id }) => id));
  const isLate = (id: string) => late?.includes(id) === true;

  const { mutateAsync: takeDose } = useTakeDose();
  const { mutateAsync: logIntake } = useLogIntake();
  const { save, isSaving } = useSave();

  return {
    reminders: due.map((medication, place) => ({
      ...reminderOf(medication, today, intakes[place]?.data ?? []),
      // Without what she has taken, a dose would look open, and she might take it twice.
      isLoading: !intakes[place]?.data,
      isLate: isLate(medication.id),
      onRetry:
        intakes[place] && couldNotLoad(intakes[place]) ? () => void intakes[place]!.refetch() : undefined,
    })),
    missedYesterday: due
      .filter((medication, place) => {
        const doses = intakes[place]?.data;
        return doses && wasMissedOn(medication, yesterday, doses);
      })
      .map(({ id, name }) => ({ medicationId: id, name, isLate: isLate(id) })),
    handleTake: ({ medicationId }: { medicationId: string }) =>
      save(() => takeDose({ id: medicationId }), TAKEN_MESSAGES),
    handleMarkYesterday: ({ medicationId, status }: { medicationId: string; status: IntakeStatus }) =>
      save(() => logIntake({ id: medicationId, input: { date: yesterday, status } }), YESTERDAY_MESSAGES),
    isLoading,
    hasFailed: couldNotLoad(medications),
    refetch: () => void medications.refetch(),
    isTaking: isSaving,
  };
}

// These have no text in the catalogs.
const TAKEN_MESSAGES = { success: 'Medication taken', failure: 'Failed to log medication' };
const YESTERDAY_MESSAGES = {
  success: 'Yesterday medication updated',
  failure: 'Failed to update medication',
};
