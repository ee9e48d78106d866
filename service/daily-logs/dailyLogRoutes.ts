import type { DailyLog } from '@ambrel/api-client';
import { dailyLogQuerySchema, updateDailyLogSchema } from '@ambrel/domain';

import { isRealDay } from '../days';
import { body, own, query, refuse, routes } from '../http';
import { dailyLogs, emptyLog } from './dailyLogs';

export function dailyLogRoutes() {
  return routes()
    .get('/daily-logs', (call) => {
      const { startDate = '', endDate = '9999-12-31', limit } = query(call, dailyLogQuerySchema);
      const logs = own(call, dailyLogs)
        .list()
        .filter(({ date }) => date >= startDate && date <= endDate);
      return call.json(logs.sort((a, b) => b.date.localeCompare(a.date)).slice(0, limit));
    })
    .get('/daily-logs/:date', (call) =>
      call.json(own(call, dailyLogs).get(realDay(call.req.param('date'))) ?? null),
    )
    .put('/daily-logs/:date', async (call) => {
      const date = realDay(call.req.param('date'));
      const logs = own(call, dailyLogs);
      // what is absent keeps its value, null clears, a list replaces the stored one
      const change = (await body(call, updateDailyLogSchema)) as Partial<DailyLog>;
      return call.json(logs.put(date, { ...(logs.get(date) ?? emptyLog(date)), ...change, date }));
    })
    .delete('/daily-logs/:date', (call) => {
      own(call, dailyLogs).remove(realDay(call.req.param('date')));
      return call.body(null, 204);
    });
}

const realDay = (day: string): string => (isRealDay(day) ? day : refuse(400, 'There is no such day'));
