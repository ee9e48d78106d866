/*
 * Supplies the state and the press handlers for the quick actions of one day. State is read from
 * the fresh log, and until that has loaded the calendar day tells about bleeding. Presses go out
 * in three ways: period answers through useAnswerPeriod, the pill through useRecordPill, and the
 * rest through send, which reports success and closes only after the write. One isPending covers
 * all three.
 */
import {
  addBreadcrumb,
  BreadcrumbCategory,
  PeriodMarkKind,
  useActiveContraceptionMethod,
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
  type Nausea,
} from '@ambrel/domain';

import { useI18nContext } from '@/i18n';
import { useRole } from '@/session';
import { haptics, useSave, useSnackbar } from '@/ui';
import { hasBleeding } from '../periodStart';
import { useAnswerPeriod } from '../useAnswerPeriod';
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
  const { recordPill, isRecordingPill } = useRecordPill(date);
  const { begins, answerYes, answerNo, isAnswering } = useAnswerPeriod(calendarDay, previousDay, onDone);

  // the log is newer than the calendar
  const isBleeding = log === undefined ? hasBleeding(calendarDay) : Boolean(log?.bleedingIntensity);
  const wasBleeding = hasBleeding(previousDay);
  // Only an explicit no counts. A day without an entry is neither bleeding nor dry, and
  // periodAnswer is then null.
  const isDry = log?.noBleedingConfirmed === true && !isBleeding;
  const sexualActivities = log?.sexualActivities ?? [];

  const send = (request: () => Promise<SavedDailyLog>, success: string) => {
    haptics.selection();
    // When the request fails, the steps after it are skipped: no success message appears and the
    // dialog stays open for another try.
    const work = async () => {
      await request();
      show({ message: success, type: 'success' });
      onDone();
    };
    void save(work, { failure: t('snackbar.failedToLog') });
  };
  const write = (change: DayChange) => send(() => upsertLog({ date, ...change }), t('log.saved'));

  const periodYes = () => {
    // The answer is stored already, so there is no second write and no second breadcrumb.
    if (isBleeding) return onDone();
    haptics.selection();
    // Only a true begins is reported as a start; false and undefined both pass as a confirmation.
    // onDone is not called here, because useAnswerPeriod was given it above.
    void answerYes({
      success: t(begins ? 'snackbar.periodStarted' : 'snackbar.periodConfirmed'),
      onSaved: () => notePeriodMark(begins ? PeriodMarkKind.START : PeriodMarkKind.CONFIRM),
    });
  };

  const periodNo = () => {
    if (isDry) return onDone();
    haptics.selection();
    // The wording depends on the day before, the change on this day. With bleeding yesterday and
    // no entry today, the message is periodEnded but hasNoPeriod is passed on; bleedsNot is for a
    // day that has bleeding itself.
    const said = {
      success: t(wasBleeding ? 'snackbar.periodEnded' : 'snackbar.noPeriodLogged'),
      onSaved: () => notePeriodMark(wasBleeding ? PeriodMarkKind.END : PeriodMarkKind.NONE),
    };
    void answerNo(said, isBleeding ? bleedsNot : hasNoPeriod);
  };

  const selectedSexKinds = new Set(sexualActivities.map(kindOf));
  const toggleSex = (kind: SexQuickKind) => {
    // Settled at the press, from what the chip showed: an unselected kind is added, a selected one
    // taken away.
    const isChosen = !selectedSexKinds.has(kind);
    const choice = { kind, isChosen, activeMethodType: method?.type };
    // Builds the list from the stored log that it is given, not from the one on screen. The list
    // is replaced as a whole, so an older copy could drop entries added in the meantime.
    const change = (stored: DailyLog | null) => ({
      sexualActivities: withChoice(stored?.sexualActivities ?? [], choice),
    });
    send(() => changeDay({ date, change }), t(isChosen ? 'snackbar.sexLogged' : 'snackbar.sexRemoved'));
  };

  // Pressing the value that is stored closes the dialog without a write; it does not clear the
  // value.
  const setFetalMovement = (fetalMovement: FetalMovement) =>
    fetalMovement === log?.fetalMovement ? onDone() : write({ fetalMovement });
  const setNausea = (nausea: Nausea) => (nausea === log?.nausea ? onDone() : write({ nausea }));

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
    isPending: isSaving || isAnswering || isRecordingPill,
    periodYes,
    periodNo,
    toggleSex,
    setFetalMovement,
    setNausea,
    recordPill: async (taken: boolean) => {
      haptics.selection();
      // This calls the function from useRecordPill, not the property that is being defined. A
      // false result leaves the dialog open.
      if (await recordPill(taken)) onDone();
    },
  };
}

/**
 * Notes the kind of mark alone, without the date or anything from the log. The period handlers
 * pass it on as onSaved, so a press that just closes the dialog leaves no note.
 */
const notePeriodMark = (kind: PeriodMarkKind) =>
  addBreadcrumb({ category: BreadcrumbCategory.CALENDAR, message: 'period marked', data: { kind } });
