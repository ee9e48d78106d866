import { calendarRangeQuerySchema, createCycleSchema, isRealDay, startsPeriod } from '@ambrel/domain';

import { dailyLogs, emptyLog } from '../daily-logs/dailyLogs';
import { body, own, query, refuse, routes, today } from '../http';
import { calendarOf, callersCycles, currentCycle, historyOf, predictionOf } from './cycleRecords';

export function calendarRoutes() {
  return routes()
    .get('/cycles', (call) => call.json(historyOf(callersCycles(call)).cycles))
    .get('/cycles/current', (call) => {
      return call.json(currentCycle(callersCycles(call)));
    })
    .get('/cycles/:id', (call) => {
      const cycle = historyOf(callersCycles(call)).cycles.find(({ id }) => id === call.req.param('id'));
      return call.json(cycle ?? refuse(404, 'There is no such cycle'));
    })
    .post('/cycles', async (call) => {
      const { startDate, notes } = await body(call, createCycleSchema);
      if (!isRealDay(startDate) || startDate > today(call)) refuse(400, 'A cycle starts today or earlier');

      const logs = own(call, dailyLogs);
      const log = logs.get(startDate) ?? emptyLog(startDate);
      logs.put(startDate, { ...log, ...startsPeriod(true)(log), notes: notes ?? log.notes });
      return call.json(
        historyOf(callersCycles(call)).cycles.find((cycle) => cycle.startDate === startDate),
        201,
      );
    })
    .get('/predictions/current', (call) => call.json(predictionOf(callersCycles(call))))
    .get('/calendar', (call) =>
      call.json(calendarOf(callersCycles(call), query(call, calendarRangeQuerySchema))),
    );
}
