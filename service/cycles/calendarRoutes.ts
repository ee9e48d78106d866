import { calendarRangeQuerySchema, createCycleSchema } from '@ambrel/domain';

import { dailyLogs, emptyLog } from '../daily-logs/dailyLogs';
import { isRealDay } from '../days';
import { body, own, query, refuse, routes, today, type Call } from '../http';
import { calendar, cycleHistory, predict } from './cycleRules';
import { usualLengthsOf } from './usualLengths';

export function calendarRoutes() {
  return routes()
    .get('/cycles', (call) => call.json(historyOf(call).cycles))
    .get('/cycles/current', (call) => {
      const { cycles, cycleLength } = historyOf(call);
      const current = cycles.at(-1);
      // the running cycle has no length of its own yet; what she sees is her usual one
      return call.json(current ? { ...current, length: cycleLength } : null);
    })
    .get('/cycles/:id', (call) => {
      const cycle = historyOf(call).cycles.find(({ id }) => id === call.req.param('id'));
      return call.json(cycle ?? refuse(404, 'There is no such cycle'));
    })
    .post('/cycles', async (call) => {
      const { startDate, notes } = await body(call, createCycleSchema);
      if (!isRealDay(startDate) || startDate > today(call)) refuse(400, 'A cycle starts today or earlier');

      const logs = own(call, dailyLogs);
      const log = logs.get(startDate) ?? emptyLog(startDate);
      logs.put(startDate, { ...log, isPeriodStart: true, notes: notes ?? log.notes });
      return call.json(
        historyOf(call).cycles.find((cycle) => cycle.startDate === startDate),
        201,
      );
    })
    .get('/predictions/current', (call) => call.json(predict(historyOf(call), call.var.service.now())))
    .get('/calendar', (call) => {
      const range = query(call, calendarRangeQuerySchema);
      const logs = own(call, dailyLogs).list();
      return call.json(calendar({ ...range, logs, today: today(call), usual: usualLengthsOf(call) }));
    });
}

const historyOf = (call: Call) =>
  cycleHistory(own(call, dailyLogs).list(), today(call), usualLengthsOf(call));
