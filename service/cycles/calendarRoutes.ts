import { calendarRangeQuerySchema } from '@ambrel/domain';

import { dailyLogs } from '../daily-logs/dailyLogs';
import { own, query, routes, today, type Call } from '../http';
import { calendar, cycleHistory, predict } from './cycleRules';

export function calendarRoutes() {
  return routes()
    .get('/cycles', (call) => call.json(historyOf(call).cycles))
    .get('/cycles/current', (call) => {
      const { cycles, cycleLength } = historyOf(call);
      const current = cycles.at(-1);
      // the running cycle has no length of its own yet; what she sees is her usual one
      return call.json(current ? { ...current, length: cycleLength } : null);
    })
    .get('/predictions/current', (call) => call.json(predict(historyOf(call), call.var.service.now())))
    .get('/calendar', (call) => {
      const range = query(call, calendarRangeQuerySchema);
      return call.json(calendar({ ...range, logs: own(call, dailyLogs).list(), today: today(call) }));
    });
}

const historyOf = (call: Call) => cycleHistory(own(call, dailyLogs).list(), today(call));
