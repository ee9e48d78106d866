/** From the first day of the last period to the due day. */
export const PREGNANCY_DAYS = 280;

/** 42 weeks. */
export const LONGEST_PREGNANCY_DAYS = 294;

export interface PregnancyProgress {
  /** From 1 to 42. */
  currentWeek: number;
  trimester: 1 | 2 | 3;
}

/** Where a pregnancy stands on a day, by how many days are left until the due day. Negative once that has passed. */
export function pregnancyProgress(daysUntilDue: number): PregnancyProgress {
  const week = Math.ceil((PREGNANCY_DAYS - daysUntilDue) / 7);
  const currentWeek = Math.min(Math.max(week, 1), 42);
  return { currentWeek, trimester: currentWeek <= 12 ? 1 : currentWeek <= 27 ? 2 : 3 };
}
