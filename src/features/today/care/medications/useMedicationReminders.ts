/*
 * Joins her active medications with their recorded intakes to tell what is due today and what
 * lacks a record for yesterday, and writes new intakes. Days are those of her own calendar, while
 * intakes are fetched by the days the service keeps, so useIntakesOfDay asks for the wider span
 * and sorts out the rest. Both handlers write through useLogIntakeAloud and share its pending
 * state.
 */
import { useActiveMedications, useIntakesOfMedications, useLogIntake } from '@ambrel/api-client';
import { addDays, formatDate, IntakeStatus, medicationDay } from '@ambrel/domain';

import { dateOfDay } from '@/i18n';
import { useToday } from '@/shell';
import { haptics, useSnackbar } from '@/ui';
import { dayOfIntake, isDueOn, keptDays, reminderOf } from './medicationDays';

/** What she has to take today, and what has no record for yesterday. */
export function useMedicationReminders() {
  const today = useToday();
  const yesterday = formatDate(addDays(dateOfDay(today), -1));

  const { data: medications, isLoading } = useActiveMedications();
  const due = (medications ?? []).filter((medication) => isDueOn(medication, today));
  const dueYesterday = due.filter((medication) => isDueOn(medication, yesterday));
  const todaysIntakes = useIntakesOfDay(due, today);
  const yesterdaysIntakes = useIntakesOfDay(dueYesterday, yesterday);

  const { logIntake, isPending } = useLogIntakeAloud();

  // Until yesterday's intakes have arrived, the optional call gives undefined and no medication
  // counts as missed. An empty answer, however, makes every() true and reports each one. Any
  // record for yesterday, whatever its status, ends the report.
  return {
    reminders: due.map((medication) => reminderOf(medication, today, todaysIntakes.data ?? [])),
    missedYesterday: dueYesterday
      .filter(({ id }) => yesterdaysIntakes.data?.every(({ medicationId }) => medicationId !== id))
      .map(({ id, name }) => ({ medicationId: id, name })),
    // The date must be the service's day of the same moment as takenAt, for dayOfIntake relies on
    // that match. At 18:00 on 5 May in Los Angeles the date is 6 May, and dayOfIntake leads it
    // back to the 5th.
    handleTake: ({ medicationId }: { medicationId: string }) => {
      const now = new Date();
      const dose = { date: medicationDay(now), status: IntakeStatus.TAKEN, takenAt: now.toISOString() };
      logIntake({ id: medicationId, input: dose }, TAKEN_MESSAGES);
    },
    // Sent without a moment, as she picks the day and not the time. The date is therefore the day
    // on her calendar.
    handleMarkYesterday: ({ medicationId, status }: { medicationId: string; status: IntakeStatus }) =>
      logIntake({ id: medicationId, input: { date: yesterday, status } }, YESTERDAY_MESSAGES),
    isLoading: isLoading || todaysIntakes.isLoading,
    isTaking: isPending,
  };
}

/** The doses that count for a day on her own calendar. */
function useIntakesOfDay(medications: { id: string }[], day: string) {
  const ids = medications.map(({ id }) => id);
  const { data, isLoading } = useIntakesOfMedications(ids, keptDays(day));
  // The kept days can hold doses of the neighbouring days too. Data stays undefined while there is
  // none, which the check for missed ones needs.
  return { data: data?.filter((intake) => dayOfIntake(intake) === day), isLoading };
}

// These have no text in the catalogs.
const TAKEN_MESSAGES = { success: 'Medication taken', error: 'Failed to log medication' };
const YESTERDAY_MESSAGES = {
  success: 'Yesterday medication updated',
  error: 'Failed to update medication',
};

/** Writes an intake and says how that went. */
function useLogIntakeAloud() {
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
