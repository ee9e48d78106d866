/*
 * Decides whether a method that hides the fertile window can be relied on today, and words the
 * reason if not. The checks run in a fixed order and the first that applies gives the answer:
 * expiry, overdue injection, missed pills.
 */
import {
  addToDay,
  ContraceptionEventType,
  ContraceptionMethodType,
  daysFrom,
  shouldHideFertileWindow,
} from '@ambrel/domain';

import { dailyLogs } from '../daily-logs/dailyLogs';
import { calendarDay, own, today, type Call } from '../http';
import { contraceptionEvents, contraceptionMethods, methodOnDay } from './methods';

const { COC, POP, INJECTION } = ContraceptionMethodType;

const INJECTION_DAYS = 13 * 7;
/** So many missed pills are too many, and for so many days after the last of them. */
const MISSED_PILLS = { [COC]: { tooMany: 2, days: 7 }, [POP]: { tooMany: 1, days: 2 } };

/** Why the method that is to prevent ovulation may not do so today. Nothing while it can be relied on. */
export function methodDoubt(call: Call): string | undefined {
  const date = today(call);
  const method = methodOnDay(own(call, contraceptionMethods), date);
  if (!method || !shouldHideFertileWindow({ methodType: method.type })) return undefined;

  // The expiry day itself still counts as covered.
  if (method.expiryDate && method.expiryDate < date) return 'Your contraception has expired';
  // Day 91 after the last injection is still in time, day 92 is overdue.
  if (method.type === INJECTION && daysFrom(lastInjection(call, method), date) > INJECTION_DAYS)
    return 'Your injection is overdue';
  if ((method.type === COC || method.type === POP) && hasMissedTooMany(call, method.type, date))
    return 'You have missed more than your pill forgives';
  return undefined;
}

function lastInjection(call: Call, { id, startDate }: { id: string; startDate: string }): string {
  const injections = own(call, contraceptionEvents)
    .list()
    .filter(({ methodId, type }) => methodId === id && type === ContraceptionEventType.INJECTED)
    .map(({ occurredAt }) => calendarDay(call)(new Date(occurredAt)));
  // The start date counts as the first injection, so the list is never empty and a method without
  // logged events still has a day to count from.
  return [startDate, ...injections].sort().at(-1)!;
}

function hasMissedTooMany(call: Call, type: keyof typeof MISSED_PILLS, date: string): boolean {
  const { tooMany, days } = MISSED_PILLS[type];
  // Only a logged "not taken" counts. A day without an answer is not a missed pill.
  const missed = own(call, dailyLogs)
    .list()
    .filter((log) => log.contraceptionIntake?.taken === false && log.date <= date)
    .map((log) => log.date)
    .sort();
  const last = missed.at(-1);
  if (!last || daysFrom(last, date) > days) return false;
  // The window reaches back from the last missed pill, not from today. For COC with the last on
  // the 20th, the 14th to the 20th count and the 13th does not.
  return missed.filter((day) => day > addToDay(last, -days)).length >= tooMany;
}
