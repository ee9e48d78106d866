import { getCalendars } from 'expo-localization';

/** The first day of her region's week, 0 for Sunday. Null where the device doesn't tell. */
export function deviceFirstWeekday(): number | null {
  try {
    const firstWeekday = getCalendars()[0]?.firstWeekday; // 1 for Sunday, 7 for Saturday
    return firstWeekday ? firstWeekday - 1 : null;
  } catch {
    return null;
  }
}
