/*
 * Builds the text that describes a day in words: its date, then whichever facts apply, joined by
 * commas.
 */
import type { CalendarDay } from '@ambrel/api-client';
import { dateInWords, dateOfDay } from '@ambrel/domain';

import { useEnumTranslation, useI18nContext } from '@/i18n';

interface SpokenDay {
  day: string;
  calendarDay: CalendarDay | undefined;
  isToday: boolean;
}

/** What colours, rings and marks say to those who see them. */
export function useSpokenDay({ day, calendarDay, isToday }: SpokenDay): string {
  const { t, locale } = useI18nContext();
  const { te } = useEnumTranslation();
  const { phase, trimester, pregnancyWeek, hasLog, isFertile, isOvulation, log } = calendarDay ?? {};

  // Each part is a text or something falsy, which the filter drops. A pregnancy silences the
  // phase, a log silences "predicted", and ovulation is said in place of the fertile window. A
  // logged luteal day is thus read with its phase and the logged mark, but not as predicted.
  return [
    dateInWords(dateOfDay(day), locale, { day: 'numeric', month: 'long' }),
    isToday && t('calendar.goToToday'),
    pregnancyWeek && t('articles.pregnancy.week', { week: pregnancyWeek }),
    phase && !trimester && te(`phase.${phase}`),
    phase && !trimester && !hasLog && t('calendar.predicted'),
    isOvulation ? t('calendar.ovulationDay') : isFertile && t('calendar.fertileWindowLabel'),
    hasLog && t('calendar.loggedIndicator'),
    log?.hasSexualActivity && t('log.sexualActivity'),
    hasLog && log?.hasContraceptionIntake && t('log.pillIntake'),
  ]
    .filter(Boolean)
    .join(', ');
}
