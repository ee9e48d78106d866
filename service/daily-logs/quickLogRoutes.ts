/*
 * Turns one tapped answer into a change of the day's log. CHANGES finds a function by action and
 * value, changeLog runs it on the stored or a blank day and saves what it returns. Answers about
 * the pill take another way, through answerPill. A pair of action and value that neither table
 * knows is refused before anything is stored.
 */
import type { DailyLog } from '@ambrel/api-client';
import {
  FetalMovement,
  hasNoPeriod,
  hasPeriod,
  MoodType,
  Nausea,
  QuickLogAction,
  quickLogSchema,
  type QuickLogValue,
  SexualActivityType,
} from '@ambrel/domain';

import { answerPill } from '../contraception/pillAnswers';
import { callersCycles, historyOf } from '../cycles/cycleRecords';
import { body, own, refuse, routes, today, type Call } from '../http';
import { realDay } from './dailyLogRoutes';
import { dailyLogs, emptyLog, type DayChange } from './dailyLogs';
import { opensPeriod } from './periodStarts';
import { withPictureLinks } from './testPhotos';

/**
 * Gets the day as it stands and returns only the fields to replace. An empty object means that
 * there is nothing to save.
 */
type Change = (log: DailyLog, call: Call) => DayChange;

/**
 * A repeated answer replaces the mood of the same type instead of doubling it. Other moods of the
 * day stay.
 */
const feels =
  (type: MoodType): Change =>
  ({ moods }) => ({ moods: [...moods.filter((mood) => mood.type !== type), { type, intensity: 5 }] });

/**
 * Adds to the list, so what she logged earlier that day is kept.
 */
const hadSex: Change = ({ sexualActivities }) => ({
  sexualActivities: [
    ...sexualActivities,
    {
      hadSex: true,
      activityType: SexualActivityType.PARTNERED,
      protectionType: null,
      orgasm: null,
      partnerId: null,
      partnerType: null,
    },
  ],
});

/** She may have logged the first day herself since she was asked: a period that has begun gets no second one. */
const periodStarted: Change = (log, call) => {
  // With a start on 3 May, a YES for 5 May is two days later and passes false to hasPeriod. From
  // 14 May on, eleven days later, it passes true. A start on the day itself is not counted against
  // it.
  const starts = historyOf(callersCycles(call)).cycles.map(({ startDate }) => startDate);
  return hasPeriod(opensPeriod(log.date, starts))(log);
};

const MOODS = { GOOD: feels(MoodType.HAPPY), OKAY: feels(MoodType.CALM), BAD: feels(MoodType.SAD) };

/** What each answer changes in the day's log. */
const CHANGES: Partial<Record<QuickLogAction, Partial<Record<QuickLogValue, Change>>>> = {
  period_started: { YES: periodStarted, NO: hasNoPeriod },
  period_ongoing: { YES: hasPeriod(false), NO: hasNoPeriod },
  mood: MOODS,
  general_checkin: MOODS,
  stress: {
    LOW: () => ({ stressLevel: 1 }),
    MEDIUM: () => ({ stressLevel: 3 }),
    HIGH: () => ({ stressLevel: 5 }),
  },
  sex: { YES: hadSex, NO: () => ({}) },
  nausea: {
    NONE: () => ({ nausea: Nausea.NONE }),
    MORNING: () => ({ nausea: Nausea.MORNING }),
    ALL_DAY: () => ({ nausea: Nausea.ALL_DAY }),
  },
  kick_check: {
    ACTIVE: () => ({ fetalMovement: FetalMovement.ACTIVE }),
    NORMAL: () => ({ fetalMovement: FetalMovement.FELT }),
    FEW: () => ({}), // the diary has no word for it, and "felt" would say that all is well
    NONE: () => ({ fetalMovement: FetalMovement.NONE }),
  },
};

/**
 * SKIPPED and NO are real answers with the value false, so the lookup must fall back with ?? and
 * not with ||.
 */
const PILL_ANSWERS: Partial<Record<QuickLogValue, boolean>> = {
  TAKEN: true,
  YES: true,
  SKIPPED: false,
  NO: false,
};

/** The answers given on a notification, without the app. */
export function quickLogRoutes() {
  return routes().post('/daily-logs/quick-log', async (call) => {
    const { action, value, date = today(call) } = await body(call, quickLogSchema);
    // Called only for its refusal; the date is used as it is.
    realDay(date);
    const log =
      action === QuickLogAction.PILL_TAKEN
        ? answerPill(call, date, PILL_ANSWERS[value] ?? refuseAnswer())
        : changeLog(call, date, CHANGES[action]?.[value] ?? refuseAnswer());
    return call.json(log && withPictureLinks(call, log));
  });
}

/** A day on which nothing changes gets no log by it. */
function changeLog(call: Call, date: string, change: Change): DailyLog | null {
  // A NO to sex gives no changes, so the stored log comes back as it was, or null if there is
  // none. The blank day is never returned as if it had been saved.
  const logs = own(call, dailyLogs);
  const log = logs.get(date) ?? emptyLog(date);
  const changes = change(log, call);
  return Object.keys(changes).length > 0 ? logs.put(date, { ...log, ...changes }) : (logs.get(date) ?? null);
}

/**
 * A function, so that the refusal happens only when a lookup finds nothing.
 */
const refuseAnswer = () => refuse(400, 'This answer says nothing about the question');
