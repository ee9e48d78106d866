import { ScheduleType, type Weekday } from '@ambrel/domain';

import type { I18nContextValue } from '@/i18n';

/** All that a schedule of any type can hold. */
interface ScheduleParts {
  type?: ScheduleType;
  times?: string[];
  days?: Weekday[];
  daysOn?: number;
  daysOff?: number;
  count?: number;
  intervalDays?: number;
}

/** When a medication is to be taken, in a line: "2x per day". Empty for a schedule that we don't know. */
export function formatSchedule(schedule: ScheduleParts | null | undefined, t: I18nContextValue['t']): string {
  const {
    type,
    times = [],
    days = [],
    daysOn = 0,
    daysOff = 0,
    count = 0,
    intervalDays = 0,
  } = schedule ?? {};
  switch (type) {
    case ScheduleType.DAILY:
      return t('medications.schedule.daily');
    case ScheduleType.DAILY_AT_TIME:
      return t('medications.schedule.dailyAtTime', { times: times.join(', ') });
    case ScheduleType.WEEKDAYS: {
      const names = days.map((day) => t(`medications.weekday.${day}`));
      return t('medications.schedule.weekdays', { days: names.join(', ') });
    }
    case ScheduleType.CYCLE_BASED:
      return t('medications.schedule.cycleBased', { daysOn, daysOff });
    case ScheduleType.X_PER_DAY:
      return t('medications.schedule.xPerDay', { count });
    case ScheduleType.AS_NEEDED:
      return t('medications.schedule.asNeeded');
    case ScheduleType.RECURRING_INTERVAL:
      return t('medications.schedule.recurringInterval', { days: intervalDays });
    default:
      return '';
  }
}
