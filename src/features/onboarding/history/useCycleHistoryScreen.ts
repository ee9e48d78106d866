import {
  detectCyclesFromBleedingDays,
  firstDayOf,
  formatDate,
  getLeadingDates,
  getMonthDays,
  getTrailingDates,
  monthOfDay,
  shiftMonth,
  type Locale,
  type Month,
} from '@ambrel/domain';
import { useCallback, useMemo, useState } from 'react';

import { useI18nContext } from '@/i18n';
import { getDeviceFirstDayOfWeek } from '@/platform/deviceLocale';
import { useOnboardingStore, type OnboardingAnswers } from '@/session';
import { useConfirm } from '@/ui';
import { useNextStep } from '../flow/useNextStep';
import { daysToMark, type ImportedCycleHistory } from './importedHistory';

const MONTHS = 12;
const LIMITS = { cycle: { min: 15, max: 60 }, period: { min: 1, max: 15 } };

export interface HistoryMonth extends Month {
  days: string[];
  /** Of the months beside it, in the same weeks. */
  leadingDates: string[];
  trailingDates: string[];
}

interface CycleHistoryOptions {
  healthData: ImportedCycleHistory | null;
  locale: Locale;
}

/** The days of her past periods, and the lengths that follow from them unless she knows better. */
export function useCycleHistoryScreen({ healthData, locale }: CycleHistoryOptions) {
  const { t } = useI18nContext();
  const confirm = useConfirm();
  const goOn = useNextStep();
  const { data, setField } = useOnboardingStore();
  const [todayStr] = useState(() => formatDate(new Date()));
  const [ownDays, setOwnDays] = useState<string[] | null>(data.bleedingDays ?? null);
  const [typed, setTyped] = useState(() => typedLengths(data));

  const firstDayOfWeek = useMemo(() => getDeviceFirstDayOfWeek(locale), [locale]); // the phone takes its time to answer
  const months = useMemo(() => lastMonths(todayStr, firstDayOfWeek), [todayStr, firstDayOfWeek]);
  const imported = useMemo(
    () => (healthData ? daysToMark(healthData, firstDayOf(months[0]!), todayStr) : []),
    [healthData, months, todayStr],
  );
  // What the phone knows stands there only until she marks a day herself.
  const bleedingDays = ownDays ?? imported;
  const detected = useMemo(() => detectCyclesFromBleedingDays(bleedingDays), [bleedingDays]);

  const [isFromHealthImport, setIsFromHealthImport] = useState(false); // it stays so when she corrects the days
  if (ownDays === null && imported.length > 0 && !isFromHealthImport) setIsFromHealthImport(true);

  const toggleDay = useCallback(
    (day: string) => {
      if (day > todayStr) return;
      setOwnDays((own) => {
        const days = own ?? imported;
        return days.includes(day) ? days.filter((other) => other !== day) : [...days, day];
      });
    },
    [imported, todayStr],
  );

  const cycleLength = typed.cycle || String(detected.typicalCycleLength ?? '');
  const periodLength = typed.period || String(detected.typicalPeriodLength ?? '');
  const errorOf = (length: string, limits: typeof LIMITS.cycle) =>
    isLengthValid(length, limits) ? undefined : t('onboarding.cycleCalendar.lengthError', limits);
  const cycleLengthError = errorOf(cycleLength, LIMITS.cycle);
  const periodLengthError = errorOf(periodLength, LIMITS.period);

  const finish = (answers: HistoryAnswers) => {
    setField('bleedingDays', answers.bleedingDays);
    setField('lastPeriodStart', answers.lastPeriodStart);
    setField('typicalCycleLength', answers.typicalCycleLength);
    setField('typicalPeriodLength', answers.typicalPeriodLength);
    setField('pastCycles', answers.pastCycles);
    goOn('/(onboarding)/medical');
  };
  const save = () =>
    finish({
      bleedingDays: bleedingDays.length > 0 ? bleedingDays : undefined,
      lastPeriodStart: detected.lastPeriodStart ?? undefined,
      typicalCycleLength: parseInt(cycleLength, 10) || undefined,
      typicalPeriodLength: parseInt(periodLength, 10) || undefined,
      pastCycles: detected.pastCycles.length > 0 ? detected.pastCycles : undefined,
    });
  const handleNext = () => {
    if (cycleLengthError || periodLengthError) return;
    if (bleedingDays.length !== 1) return save();
    confirm({
      icon: 'help-circle-outline',
      title: t('onboarding.cycleCalendar.oneDayTitle'),
      message: t('onboarding.cycleCalendar.oneDayMessage'),
      actions: [
        { label: t('onboarding.cycleCalendar.oneDayConfirm'), variant: 'primary', onPress: save },
        { label: t('onboarding.cycleCalendar.oneDayCancel'), variant: 'ghost', onPress: () => {} },
      ],
    });
  };

  return {
    bleedingDays,
    months,
    todayStr,
    firstDayOfWeek,
    toggleDay,
    periodsMarked: detected.lastPeriodStart ? detected.pastCycles.length + 1 : 0,
    cycleLength,
    setCycleLength: (cycle: string) => setTyped({ ...typed, cycle }),
    cycleLengthError,
    periodLength,
    setPeriodLength: (period: string) => setTyped({ ...typed, period }),
    periodLengthError,
    handleNext,
    handleSkip: () => finish({}),
    isFromHealthImport,
  };
}

type HistoryAnswers = Pick<
  OnboardingAnswers,
  'bleedingDays' | 'lastPeriodStart' | 'typicalCycleLength' | 'typicalPeriodLength' | 'pastCycles'
>;

/** The stored lengths that are her own: those that the marks give come back with the marks. */
function typedLengths({ bleedingDays, typicalCycleLength, typicalPeriodLength }: OnboardingAnswers) {
  const detected = detectCyclesFromBleedingDays(bleedingDays ?? []);
  const own = (stored: number | undefined, found: number | null) =>
    stored === undefined || stored === found ? '' : String(stored);
  return {
    cycle: own(typicalCycleLength, detected.typicalCycleLength),
    period: own(typicalPeriodLength, detected.typicalPeriodLength),
  };
}

function isLengthValid(text: string, { min, max }: typeof LIMITS.cycle): boolean {
  const length = parseInt(text, 10);
  return text === '' || (length >= min && length <= max);
}

const lastMonths = (today: string, firstDayOfWeek: number): HistoryMonth[] =>
  Array.from({ length: MONTHS }, (_none, index) => {
    const month = shiftMonth(monthOfDay(today), index + 1 - MONTHS);
    return {
      ...month,
      days: getMonthDays(month),
      leadingDates: getLeadingDates({ ...month, firstDayOfWeek }),
      trailingDates: getTrailingDates({ ...month, firstDayOfWeek }),
    };
  });
