import type { z } from 'zod';

import { daysFrom } from './dates';
import { MedicationSubcategory, ScheduleType, Weekday } from './enums/medication';
import type { medicationScheduleSchema } from './shapes/medication';

const WEEKDAYS = Object.values(Weekday); // from Monday on
const A_MONDAY = '2024-01-01';

/** Their cycle says when they are worn. She records the change, not the days. */
const WORN_METHODS = [MedicationSubcategory.PATCH, MedicationSubcategory.RING];

interface Rhythm {
  subcategory: MedicationSubcategory;
  schedule: z.output<typeof medicationScheduleSchema>;
  /** Where a cycle begins to count. */
  startDate?: string;
}

/** Whether there is a dose for certain days, and not only when it is needed, changed or injected. */
export const hasDailyPlan = ({ subcategory, schedule }: Rhythm): boolean =>
  schedule.type !== ScheduleType.AS_NEEDED &&
  schedule.type !== ScheduleType.RECURRING_INTERVAL &&
  !WORN_METHODS.includes(subcategory);

/** How many doses a day asks for. Several times of day make one dose. */
export function plannedDoses(medication: Rhythm, day: string): number {
  if (!hasDailyPlan(medication)) return 0;
  const { schedule, startDate } = medication;
  switch (schedule.type) {
    case ScheduleType.DAILY:
    case ScheduleType.DAILY_AT_TIME:
      return 1;
    case ScheduleType.X_PER_DAY:
      return schedule.count;
    case ScheduleType.WEEKDAYS:
      return schedule.days.includes(WEEKDAYS[modulo(daysFrom(A_MONDAY, day), 7)]!) ? 1 : 0;
    case ScheduleType.CYCLE_BASED: {
      const length = schedule.daysOn + schedule.daysOff;
      if (!startDate || length === 0) return 1; // 0 and 0 is how a pill without a break was stored
      return modulo(daysFrom(startDate, day), length) < schedule.daysOn ? 1 : 0;
    }
    default:
      return 0;
  }
}

/** Days before the start belong to the rhythm too: JavaScript's own remainder would be negative there. */
const modulo = (value: number, length: number) => ((value % length) + length) % length;
