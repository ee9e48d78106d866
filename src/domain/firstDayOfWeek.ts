export const SUNDAY_FIRST_LOCALES: readonly string[] = ['ar', 'he', 'ja', 'ko', 'zh', 'pt', 'en'];

/** 0 for Sunday, 1 for Monday. Knows languages, not regions: "en-GB" is no Sunday-first locale. */
export function getDefaultFirstDayOfWeek({ locale }: { locale: string }): 0 | 1 {
  return SUNDAY_FIRST_LOCALES.includes(locale) ? 0 : 1;
}
