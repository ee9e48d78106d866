/*
 * Serves the caller's diary by day: a range of days, one day, a change and a removal. Dates in the
 * path go through realDay before they touch the table, and logs leave through withPictureLinks. A
 * change is stored first and then handed to questionAfter, which reads the diary again.
 */
import type { DailyLog } from '@ambrel/api-client';
import { dailyLogQuerySchema, isRealDay, updateDailyLogSchema } from '@ambrel/domain';

import { body, own, query, refuse, routes } from '../http';
import { questionAfter } from './bleedingQuestion';
import { dailyLogs, emptyLog } from './dailyLogs';
import { forgetTestPictures, withPictureLinks } from './testPhotos';

// A day's tests have calls of their own, see testPhotoRoutes.ts.
const changeSchema = updateDailyLogSchema.omit({ testPhotos: true });

export function dailyLogRoutes() {
  return routes()
    .get('/daily-logs', (call) => {
      const { startDate = '', endDate = '9999-12-31', limit } = query(call, dailyLogQuerySchema);
      // ISO days sort as text. The newest come first before the cut, so a limit drops the oldest;
      // without a limit slice keeps them all.
      const logs = own(call, dailyLogs)
        .list()
        .filter(({ date }) => date >= startDate && date <= endDate)
        .sort((a, b) => b.date.localeCompare(a.date))
        .slice(0, limit);
      return call.json(logs.map((log) => withPictureLinks(call, log)));
    })
    .get('/daily-logs/:date', (call) => {
      const log = own(call, dailyLogs).get(realDay(call.req.param('date')));
      return call.json(log ? withPictureLinks(call, log) : null);
    })
    .put('/daily-logs/:date', async (call) => {
      const date = realDay(call.req.param('date'));
      const logs = own(call, dailyLogs);
      // what is absent keeps its value, null clears, a list replaces the stored one
      const change = (await body(call, changeSchema)) as Partial<DailyLog>;
      // The date comes last, so that nothing in the body can file the log under another day.
      const log = logs.put(date, { ...(logs.get(date) ?? emptyLog(date)), ...change, date });
      return call.json({ ...withPictureLinks(call, log), ...questionAfter(call, change, log) });
    })
    .delete('/daily-logs/:date', (call) => {
      const date = realDay(call.req.param('date'));
      const log = own(call, dailyLogs).get(date);
      // Only the log knows the ids of its pictures, so they go before it does.
      if (log) forgetTestPictures(call, log.testPhotos);
      own(call, dailyLogs).remove(date);
      return call.body(null, 204);
    });
}

/**
 * Hands a real day back unchanged, so that it can wrap the value where it is read.
 */
export const realDay = (day: string): string => (isRealDay(day) ? day : refuse(400, 'There is no such day'));
