import type { MedicationSchedule } from '@ambrel/api-client';
import { ScheduleType, Weekday } from '@ambrel/domain';

import { daysFrom } from '../days';

const WEEKDAYS = Object.values(Weekday); // from Monday on
const A_MONDAY = '2024-01-01';

interface Rhythm {
  schedule: MedicationSchedule;
  startDate?: string;
}

/**
 * How many doses a day asks for. Like the app's reminders, several times of day make one dose, and what is taken as
 * needed or by injection has no daily plan.
 */
export function plannedDoses({ schedule, startDate }: Rhythm, day: string): number {
  switch (schedule.type) {
    case ScheduleType.DAILY:
    case ScheduleType.DAILY_AT_TIME:
      return 1;
    case ScheduleType.X_PER_DAY:
      return schedule.count;
    case ScheduleType.WEEKDAYS:
      return schedule.days.includes(WEEKDAYS[modulo(daysFrom(A_MONDAY, day), 7)]!) ? 1 : 0;
    case ScheduleType.CYCLE_BASED: {
      if (!startDate) return 1;
      const length = schedule.daysOn + schedule.daysOff;
      return modulo(daysFrom(startDate, day), length) < schedule.daysOn ? 1 : 0;
    }
    case ScheduleType.AS_NEEDED:
    case ScheduleType.RECURRING_INTERVAL:
      return 0;
  }
}

/** Days before the start belong to the rhythm too: JavaScript's own remainder would be negative there. */
const modulo = (value: number, length: number) => ((value % length) + length) % length;
