import { getDefaultFirstDayOfWeek } from '@ambrel/domain';
import { getCalendars } from 'expo-localization';

/** From 0, Sunday, as the phone has it, else as her language's countries have it. */
export function getDeviceFirstDayOfWeek(locale: string): number {
  return regionalFirstWeekday() ?? getDefaultFirstDayOfWeek({ locale });
}

function regionalFirstWeekday(): number | null {
  try {
    const firstWeekday = getCalendars()[0]?.firstWeekday; // 1 for Sunday, 7 for Saturday
    return firstWeekday ? firstWeekday - 1 : null;
  } catch {
    return null;
  }
}
