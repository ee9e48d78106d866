import {
  useActiveContraceptionMethod,
  useDailyLog,
  useIntakeByDate,
  usePartners,
  type CalendarDay,
} from '@ambrel/api-client';
import { CyclePhase, DAILY_INTAKE_METHODS, shouldHideFertileWindow } from '@ambrel/domain';

import { useI18nContext } from '@/i18n';
import { useRole } from '@/session';
import { useToday } from '@/shell';
import { mbtiTypeInfo } from '@/ui';
import { hasBleeding } from '../periodStart';
import { useAnswerPeriod } from '../useAnswerPeriod';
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
  const { recordPill, isRecordingPill } = useRecordPill(calendarDay.date);
  const { answerYes, answerNo, isAnswering, isResolving } = useAnswerPeriod(calendarDay, previousDay);

  const hideFertileWindow = !!method && shouldHideFertileWindow({ methodType: method.type });
  const isFertile = calendarDay.isFertile && !hideFertileWindow;
  const isOvulation = calendarDay.isOvulation && !hideFertileWindow;
  const isPeriodExpected = calendarDay.phase === CyclePhase.MENSTRUAL && !calendarDay.hasLog;
  const isFuture = calendarDay.date > today;
  const { data: ownLog } = useDailyLog(calendarDay.date, { enabled: isPartnerView && !isFuture });
  const isAnswered = hasBleeding(calendarDay) || calendarDay.log?.noBleedingConfirmed === true;
  const partnerType = partners?.partners?.find(({ id }) => id === partnershipId)?.partnerMbtiType;

  return {
    handleConfirmPeriod: () => answerYes({ success: t('snackbar.periodConfirmed') }),
    handleNoPeriod: () => answerNo({ success: t('snackbar.noPeriodLogged') }),
    handlePillTaken: () => recordPill(true),
    handlePillMissed: () => recordPill(false),
    upsertLogIsPending: isAnswering || isResolving,
    recordIntakeIsPending: isRecordingPill,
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
