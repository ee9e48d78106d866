/*
 * Turns a medication into labelled lines of text. The list is put together with gaps and filtered
 * at the end, so a missing dosage or end date needs no branch of its own. Long-acting devices swap
 * the start date for two lines, the time in place and the expiry. Days are strings with the year
 * first, which is why they can be compared with <= and cut by position.
 */
import type { Medication } from '@ambrel/api-client';
import { formatDisplayDate, ScheduleType, type Locale } from '@ambrel/domain';

import { formatShortDay, type I18nContextValue } from '@/i18n';
import { addYears, expiryDay, SUBCATEGORY_FORM_VARIANT } from '../schedule/formVariants';
import { formatSchedule } from '../schedule/formatSchedule';
import { nextInjectionDay } from '../schedule/nextInjection';

interface Fact {
  label: string;
  value: string;
}

interface FactsAbout {
  medication: Medication;
  today: string;
  locale: Locale;
  t: I18nContextValue['t'];
}

/** What is known about a medication, each with its name. */
export function medicationFacts({ medication, today, locale, t }: FactsAbout): Fact[] {
  const { schedule, dosage, product, startDate, endDate } = medication;
  const isLongActing = SUBCATEGORY_FORM_VARIANT[medication.subcategory] === 'long_acting';
  // An absent day passes through as it is and is filtered out below.
  const shortDay = (day?: string) => day && formatShortDay({ day, locale });

  const facts = [
    { label: t('medications.detail.schedule'), value: formatSchedule(schedule, t) },
    { label: t('medications.detail.dosage'), value: dosage },
    { label: t('medications.detail.product'), value: product },
    { label: t('medications.detail.startDate'), value: isLongActing ? undefined : shortDay(startDate) },
    { label: t('medications.detail.endDate'), value: shortDay(endDate) },
    ...(isLongActing && startDate ? deviceFacts({ medication, today, locale, t }, startDate) : []),
  ];
  // Drops empty strings as well as undefined, and the predicate tells the compiler that value is
  // now a string.
  return facts.filter((fact): fact is Fact => !!fact.value);
}

/** How long a device has been in place, and when it has to be replaced. */
function deviceFacts({ medication, today, locale, t }: FactsAbout, insertedOn: string) {
  const expiresOn = expiryDay(medication.subcategory, insertedOn);
  // A full year or more left reads in years, less reads as a date. On 2025-06-01 an expiry of
  // 2026-06-01 is far, on 2025-06-02 it isn't. An expiry already past takes the date branch too.
  const isFar = expiresOn && addYears({ date: today, years: 1 }) <= expiresOn;
  return [
    {
      label: t('medications.detail.dateInserted'),
      value: t('medications.detail.insertedAgo', { months: monthsBetween(insertedOn, today) }),
    },
    {
      label: t('medications.detail.expiresAt'),
      value: isFar
        ? t('medications.detail.expiresIn', { years: yearsBetween(today, expiresOn) })
        : expiresOn && formatDisplayDate({ dateStr: expiresOn, locale }),
    },
  ];
}

/** In words, counted from the last injection. */
export function nextInjection({
  medication: { subcategory, schedule, startDate = '' },
  locale,
}: Pick<FactsAbout, 'medication' | 'locale'>): string | null {
  const isInjection = SUBCATEGORY_FORM_VARIANT[subcategory] === 'injection';
  // The check on the type also narrows schedule, which makes intervalDays readable below.
  if (!isInjection || schedule.type !== ScheduleType.RECURRING_INTERVAL) return null;
  const day = nextInjectionDay(startDate, schedule.intervalDays);
  return day && formatShortDay({ day, locale });
}

/**
 * '2023-06-01' gives the year 2023 and the month 6. From 2020-03-15 to 2025-12-17 the months below
 * come to 12 * 5 + 12 - 3 = 69.
 */
const yearOf = (day: string) => Number(day.slice(0, 4));
const monthOf = (day: string) => Number(day.slice(5, 7));

/** By the names of the months, whatever the day: from the 31st of January to the 1st of February it is one. */
const monthsBetween = (from: string, to: string): number =>
  Math.max(12 * (yearOf(to) - yearOf(from)) + monthOf(to) - monthOf(from), 0);

/**
 * Counts the change of calendar year, whatever the month: 2025-12-17 to 2030-03-15 gives 5. If
 * from is in the later year, the result is 0.
 */
const yearsBetween = (from: string, to: string): number => Math.max(yearOf(to) - yearOf(from), 0);
