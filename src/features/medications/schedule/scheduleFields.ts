import type { MedicationSchedule } from '@ambrel/api-client';
import { ScheduleType } from '@ambrel/domain';

import { latinDigits } from '@/ui';
import type { MedicationFormVariant } from './formVariants';

/** The numbers of a schedule as she types them. */
export interface ScheduleFields {
  daysOn: string;
  daysOff: string;
  countPerDay: string;
  intervalDays: string;
}

export const DEFAULT_SCHEDULE_FIELDS: Readonly<ScheduleFields> = {
  daysOn: '7',
  daysOff: '0',
  countPerDay: '2',
  intervalDays: '84',
};

/** What is stored for the fields that a kind of medication shows. */
export function buildSchedule({
  formVariant,
  ...fields
}: ScheduleFields & { formVariant: MedicationFormVariant }): MedicationSchedule {
  switch (formVariant) {
    case 'cyclic':
      return {
        type: ScheduleType.CYCLE_BASED,
        daysOn: wholeNumber(fields.daysOn) || 0,
        daysOff: wholeNumber(fields.daysOff) || 0,
      };
    case 'course':
      return { type: ScheduleType.X_PER_DAY, count: wholeNumber(fields.countPerDay) || 1 };
    case 'long_acting':
      return { type: ScheduleType.AS_NEEDED };
    case 'injection':
      return { type: ScheduleType.RECURRING_INTERVAL, intervalDays: wholeNumber(fields.intervalDays) || 84 };
    default:
      return { type: ScheduleType.DAILY };
  }
}

/** The fields of a stored schedule. What no field shows is left to the defaults. */
export function extractScheduleFields({ schedule }: { schedule?: MedicationSchedule }): ScheduleFields {
  switch (schedule?.type) {
    case ScheduleType.CYCLE_BASED:
      return {
        ...DEFAULT_SCHEDULE_FIELDS,
        daysOn: String(schedule.daysOn),
        daysOff: String(schedule.daysOff),
      };
    case ScheduleType.X_PER_DAY:
      return { ...DEFAULT_SCHEDULE_FIELDS, countPerDay: String(schedule.count) };
    case ScheduleType.RECURRING_INTERVAL:
      return { ...DEFAULT_SCHEDULE_FIELDS, intervalDays: String(schedule.intervalDays) };
    default:
      return DEFAULT_SCHEDULE_FIELDS;
  }
}

/** The whole number that a text begins with: 12 for "12 pills". Not a number for "a few". */
export const wholeNumber = (text: string): number => Number.parseInt(latinDigits(text), 10);
