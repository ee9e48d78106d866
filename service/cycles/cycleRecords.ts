import type { CalendarDay, DayRange } from '@ambrel/api-client';
import { shouldHideFertileWindow } from '@ambrel/domain';

import { activeMethod, contraceptionMethods } from '../contraception/methods';
import { dailyLogs } from '../daily-logs/dailyLogs';
import { today, type Call } from '../http';
import type { Service } from '../service';
import { calendar, cycleHistory, type CycleHistory } from './cycleRules';
import { usualLengths } from './usualLengths';

/** Whose cycles, seen from which day. */
export interface CyclesOf {
  service: Service;
  owner: string;
  today: string;
}

export const callersCycles = (call: Call): CyclesOf => ({
  service: call.var.service,
  owner: call.var.account.id,
  today: today(call),
});

export const historyOf = (cycles: CyclesOf): CycleHistory => cycleHistory(recordsOf(cycles));

export const calendarOf = (cycles: CyclesOf, range: DayRange): CalendarDay[] =>
  calendar(recordsOf(cycles), range);

const recordsOf = ({ service: { store }, owner, today }: CyclesOf) => ({
  logs: store.rows(dailyLogs, owner).list(),
  usual: store.rows(usualLengths, owner).get('current'),
  today,
  ovulates: !shouldHideFertileWindow({
    methodType: activeMethod(store.rows(contraceptionMethods, owner))?.type,
  }),
});
