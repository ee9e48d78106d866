import {
  useActiveContraceptionMethod,
  useAnswerBleeding,
  useDailyLog,
  useIntakeByDate,
  usePartners,
  type CalendarDay,
} from '@ambrel/api-client';
import {
  CyclePhase,
  DAILY_INTAKE_METHODS,
  hasNoPeriod,
  hasPeriod,
  shouldHideFertileWindow,
} from '@ambrel/domain';

import { useBleedingClassificationPrompt } from '@/features/log';
import { useI18nContext } from '@/i18n';
import { useRole } from '@/session';
import { useToday } from '@/shell';
import { mbtiTypeInfo, useSave, useSnackbar } from '@/ui';
import { hasBleeding, isPeriodStart } from '../periodStart';
import { useRecordPill } from '../useRecordPill';

export interface DayOfCalendar {
  calendarDay: CalendarDay;
  previousDay: CalendarDay | null;
  isPartnerView: boolean;
  /** Of the partnership whose calendar is shown. */
  partnershipId?: string;
}

export function useDayDetail({ calendarDay, previousDay, isPartnerView, partnershipId }: DayOfCalendar) {
  const { t } = useI18nContext();
  const today = useToday();
  const { isMale, isTrying } = useRole();
  const { data: method } = useActiveContraceptionMethod();
  const { data: intakeData } = useIntakeByDate({ date: calendarDay.date });
  const { data: partners } = usePartners();
  const writes = useDayWrites(calendarDay, previousDay);

  const hideFertileWindow = !!method && shouldHideFertileWindow({ methodType: method.type });
  const isFertile = calendarDay.isFertile && !hideFertileWindow;
  const isOvulation = calendarDay.isOvulation && !hideFertileWindow;
  const isPeriodExpected = calendarDay.phase === CyclePhase.MENSTRUAL && !calendarDay.hasLog;
  const isFuture = calendarDay.date > today;
  const { data: ownLog } = useDailyLog(calendarDay.date, { enabled: isPartnerView && !isFuture });
  const isAnswered = hasBleeding(calendarDay) || calendarDay.log?.noBleedingConfirmed === true;
  const partnerType = partners?.partners?.find(({ id }) => id === partnershipId)?.partnerMbtiType;

  return {
    ...writes,
    isMale,
    /** In a partner's calendar too it is the own log that opens. */
    hasOwnLog: isPartnerView ? !!ownLog : calendarDay.hasLog,
    /** A man who looks at his own days. */
    hideFemaleFields: isMale && !isPartnerView,
    hasDailyContraception: !!method && DAILY_INTAKE_METHODS.includes(method.type),
    hideFertileWindow,
    expectations: [
      isPeriodExpected && t('calendar.periodExpected'),
      isFertile && t('calendar.fertileWindowLabel'),
      isOvulation && t('calendar.ovulationDay'),
    ].filter((text) => text !== false),
    isFuture,
    shouldShowPeriodConfirm:
      !isPartnerView &&
      !isFuture &&
      !isAnswered &&
      calendarDay.dayOfCycle !== null && // in pregnancy, and until her cycle is back, a bleeding is no period
      (calendarDay.phase === CyclePhase.MENSTRUAL || hasBleeding(previousDay)),
    riskLabel: t(isTrying ? 'calendar.conceptionChance' : 'calendar.pregnancyRisk'),
    intakeData,
    /** Her partner is told only of a pill that she took. */
    isPillTaken:
      !isPartnerView && intakeData?.hasRecord
        ? intakeData.taken
        : calendarDay.log?.hasContraceptionIntake || undefined,
    partnerType: mbtiTypeInfo(partnerType) && `${partnerType} · ${mbtiTypeInfo(partnerType)!.title}`,
  };
}

/** What she can say about the day without opening its log. The bodies hold only that. */
function useDayWrites({ date, ...day }: CalendarDay, previousDay: CalendarDay | null) {
  const { t } = useI18nContext();
  const { show } = useSnackbar();
  const { save, isSaving } = useSave();
  const { mutateAsync: answerBleeding } = useAnswerBleeding();
  const { recordPill, isRecordingPill } = useRecordPill(date);
  const { handleBleedingResult, isResolving } = useBleedingClassificationPrompt();

  const confirmPeriod = async () => {
    const begins = isPeriodStart({ date, ...day }, previousDay);
    const result = await answerBleeding({ date, answer: hasPeriod(begins) });
    const isAsked = handleBleedingResult({ result, isIntensityGuessed: true, onResolved: () => {} });
    if (!isAsked) show({ message: t('snackbar.periodConfirmed'), type: 'success' });
  };

  const denyPeriod = async () => {
    const { bleedingIntensity } = await answerBleeding({ date, answer: hasNoPeriod });
    if (!bleedingIntensity) show({ message: t('snackbar.noPeriodLogged'), type: 'success' });
  };

  return {
    handleConfirmPeriod: () => save(confirmPeriod, { failure: t('snackbar.failedConfirmPeriod') }),
    handleNoPeriod: () => save(denyPeriod, { failure: t('snackbar.failedToLog') }),
    handlePillTaken: () => recordPill(true),
    handlePillMissed: () => recordPill(false),
    upsertLogIsPending: isSaving || isResolving,
    recordIntakeIsPending: isRecordingPill,
  };
}
