/*
 * Computes how many planned days in a row were fully taken, and the share of planned doses taken
 * in the last 7 and 30 days. Both figures come from one list of days that asked for a dose;
 * intakes count by the date they carry.
 */
import type { MedicationAdherence, MedicationIntake } from '@ambrel/api-client';
import { addToDay, eachDay, plannedDoses } from '@ambrel/domain';

import { isInUse, isTaken, startedOn, type StoredMedication } from './medications';

interface DoseDay {
  planned: number;
  taken: number;
}

export function adherence(
  medication: StoredMedication,
  intakes: MedicationIntake[],
  today: string,
): MedicationAdherence {
  if (intakes.length === 0) return { currentStreak: 0, adherence7: null, adherence30: null };

  const days = plannedDays(medication, intakes, today);
  // The window includes today: on the 15th, 7 days reach back to the 9th.
  const since = (count: number) => days.filter(({ day }) => day > addToDay(today, -count));
  // Without a gap this is -1 and the streak is the whole list. With 4 days and a gap at index 1 it
  // is 2.
  const lastGap = days.findLastIndex(({ taken, planned }) => taken < planned);
  return {
    currentStreak: days.length - 1 - lastGap,
    adherence7: shareTaken(since(7)),
    adherence30: shareTaken(since(30)),
  };
}

/** The days that asked for a dose. Today counts once it is complete: until then she still has time. */
function plannedDays(
  medication: StoredMedication,
  intakes: MedicationIntake[],
  today: string,
): (DoseDay & { day: string })[] {
  // Doses recorded before the start still count, because the earliest of all dates opens the
  // range.
  const firstDay = [startedOn(medication), ...intakes.map(({ date }) => date)].sort()[0]!;
  return eachDay(firstDay, today)
    .filter((day) => isInUse(medication, day))
    .map((day) => {
      const planned = plannedDoses(medication, day);
      const taken = intakes.filter((intake) => intake.date === day && isTaken(intake)).length;
      // Extra doses can't make up for another day: 3 taken of 2 planned count as 2.
      return { day, planned, taken: Math.min(taken, planned) };
    })
    .filter(({ day, planned, taken }) => planned > 0 && (day < today || taken === planned));
}

function shareTaken(days: DoseDay[]): number | null {
  const planned = days.reduce((sum, day) => sum + day.planned, 0);
  return planned === 0 ? null : days.reduce((sum, day) => sum + day.taken, 0) / planned;
}
