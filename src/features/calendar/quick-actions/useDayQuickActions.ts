import {
  addBreadcrumb,
  BreadcrumbCategory,
  PeriodMarkKind,
  useActiveContraceptionMethod,
  useAnswerBleeding,
  useChangeDay,
  useFreshDailyLog,
  useUpsertDailyLog,
  type CalendarDay,
  type DailyLog,
  type DayChange,
  type SavedDailyLog,
} from '@ambrel/api-client';
import {
  bleedsNot,
  DAILY_INTAKE_METHODS,
  type FetalMovement,
  hasNoPeriod,
  hasPeriod,
  type Nausea,
} from '@ambrel/domain';

import { useBleedingClassificationPrompt } from '@/features/log';
import { useI18nContext } from '@/i18n';
import { useRole } from '@/session';
import { haptics, useSave, useSnackbar } from '@/ui';
import { hasBleeding, isPeriodStart } from '../periodStart';
import { useRecordPill } from '../useRecordPill';
import { kindOf, type SexQuickKind, withChoice } from './sexEntries';

export enum PeriodAnswer {
  YES = 'YES',
  NO = 'NO',
}

interface DayToLog {
  calendarDay: CalendarDay;
  previousDay: CalendarDay | null;
  /** Closes the dialog. */
  onDone: () => void;
}

/** The common things of a day, each written with one press. A body holds only what the press changes. */
export function useDayQuickActions({ calendarDay, previousDay, onDone }: DayToLog) {
  const { t } = useI18nContext();
  const { show } = useSnackbar();
  const { date } = calendarDay;
  const { isMale, isPregnant } = useRole();
  const { data: method } = useActiveContraceptionMethod();
  const { data: log, isFetchedAfterMount, isSuccess } = useFreshDailyLog(date);
  const { save, isSaving } = useSave();
  const { mutateAsync: changeDay } = useChangeDay();
  const { mutateAsync: upsertLog } = useUpsertDailyLog();
  const { mutateAsync: answerBleeding } = useAnswerBleeding();
  const { recordPill, isRecordingPill } = useRecordPill(date);
  const { handleBleedingResult } = useBleedingClassificationPrompt();

  // the log is newer than the calendar
  const isBleeding = log === undefined ? hasBleeding(calendarDay) : Boolean(log?.bleedingIntensity);
  const wasBleeding = hasBleeding(previousDay);
  const isDry = log?.noBleedingConfirmed === true && !isBleeding;
  const sexualActivities = log?.sexualActivities ?? [];

  interface Messages {
    success: string;
    failure?: string;
  }
  const finish = ({ success }: Messages) => {
    show({ message: success, type: 'success' });
    onDone();
  };
  const send = (
    request: () => Promise<SavedDailyLog>,
    messages: Messages,
    onSaved: (saved: SavedDailyLog) => void = () => finish(messages),
  ) => {
    haptics.selection();
    const failure = messages.failure ?? t('snackbar.failedToLog');
    void save(async () => onSaved(await request()), { failure });
  };
  const write = (change: DayChange, messages: Messages) =>
    send(() => upsertLog({ date, ...change }), messages);

  const periodYes = () => {
    if (isBleeding) return onDone();
    const begins = isPeriodStart(calendarDay, previousDay);
    const messages = {
      success: t(begins ? 'snackbar.periodStarted' : 'snackbar.periodConfirmed'),
      failure: t('snackbar.failedConfirmPeriod'),
    };
    const confirm = () => answerBleeding({ date, answer: hasPeriod(begins) });
    send(confirm, messages, (result) => {
      notePeriodMark(begins ? PeriodMarkKind.START : PeriodMarkKind.CONFIRM);
      const question = { result, isIntensityGuessed: true, onResolved: onDone };
      if (!handleBleedingResult(question)) finish(messages);
    });
  };

  const periodNo = () => {
    if (isDry) return onDone();
    const messages = { success: t(wasBleeding ? 'snackbar.periodEnded' : 'snackbar.noPeriodLogged') };
    const deny = () => answerBleeding({ date, answer: isBleeding ? bleedsNot : hasNoPeriod });
    send(deny, messages, ({ bleedingIntensity }) => {
      if (bleedingIntensity) return; // from another device: she sees it now, and can take it back
      notePeriodMark(wasBleeding ? PeriodMarkKind.END : PeriodMarkKind.NONE);
      finish(messages);
    });
  };

  const selectedSexKinds = new Set(sexualActivities.map(kindOf));
  const toggleSex = (kind: SexQuickKind) => {
    const isChosen = !selectedSexKinds.has(kind);
    const choice = { kind, isChosen, activeMethodType: method?.type };
    const change = (stored: DailyLog | null) => ({
      sexualActivities: withChoice(stored?.sexualActivities ?? [], choice),
    });
    send(() => changeDay({ date, change }), {
      success: t(isChosen ? 'snackbar.sexLogged' : 'snackbar.sexRemoved'),
    });
  };

  const setFetalMovement = (fetalMovement: FetalMovement) =>
    fetalMovement === log?.fetalMovement ? onDone() : write({ fetalMovement }, { success: t('log.saved') });
  const setNausea = (nausea: Nausea) =>
    nausea === log?.nausea ? onDone() : write({ nausea }, { success: t('log.saved') });

  return {
    showPeriodRow: !isMale && !isPregnant,
    showPregnancyRows: !isMale && isPregnant,
    periodAnswer: isBleeding ? PeriodAnswer.YES : isDry ? PeriodAnswer.NO : null,
    hasDailyContraception: !!method && DAILY_INTAKE_METHODS.includes(method.type),
    selectedSexKinds,
    /** Until then nobody can tell whether a press adds or takes away. */
    isSexKnown: isFetchedAfterMount && isSuccess,
    fetalMovement: log?.fetalMovement ?? null,
    nausea: log?.nausea ?? null,
    isPending: isSaving || isRecordingPill,
    periodYes,
    periodNo,
    toggleSex,
    setFetalMovement,
    setNausea,
    recordPill: async (taken: boolean) => {
      haptics.selection();
      if (await recordPill(taken)) onDone();
    },
  };
}

const notePeriodMark = (kind: PeriodMarkKind) =>
  addBreadcrumb({ category: BreadcrumbCategory.CALENDAR, message: 'period marked', data: { kind } });
