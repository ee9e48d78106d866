import type { CalendarDay } from '@ambrel/api-client';
import { dateOfDay, type Locale } from '@ambrel/domain';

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

  return [
    formatter(locale).format(dateOfDay(day)),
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

/** Making one takes longer than using it 42 times. */
const formatters = new Map<Locale, Intl.DateTimeFormat>();

function formatter(locale: Locale): Intl.DateTimeFormat {
  const known = formatters.get(locale);
  if (known) return known;
  const made = new Intl.DateTimeFormat(locale, { day: 'numeric', month: 'long', calendar: 'gregory' });
  formatters.set(locale, made);
  return made;
}
