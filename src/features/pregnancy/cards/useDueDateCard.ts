/*
 * Turns the week info into the days and whole weeks left, and the due date in the reader's
 * language.
 */
import { usePregnancyWeekInfo } from '@ambrel/api-client';
import { dateInWords, dateOfDay } from '@ambrel/domain';

import { useI18nContext } from '@/i18n';

export function useDueDateCard() {
  const { locale } = useI18nContext();
  const { data: info, isLoading } = usePregnancyWeekInfo();
  // 116 days make 16 weeks below, since the remainder is dropped.
  const daysUntilDue = info?.daysUntilDue ?? 0;
  return {
    daysUntilDue,
    weeksLeft: Math.floor(daysUntilDue / 7),
    /** In words, with its year. */
    dueDate: info?.dueDate ? dateInWords(dateOfDay(info.dueDate), locale, LONG_FORM) : null,
    isLoading,
  };
}

const LONG_FORM = { month: 'long', day: 'numeric', year: 'numeric' } as const;
