/*
 * Lets a linked partner read logs, predictions, cycles and calendar of the other user. Each route
 * first calls sharedBy, which checks the link and yields whose records to load and the scope to
 * cut them by. The records are then loaded for that owner and reduced in sharedView, except for
 * predictions, which are shared as a whole or not at all.
 */
import {
  calendarRangeQuerySchema,
  daysFrom,
  partnerCalendarQuerySchema,
  PartnerStatus,
} from '@ambrel/domain';

import { calendarOf, historyOf, predictionsForPartner, type CyclesOf } from '../cycles/cycleRecords';
import { dailyLogs, emptyLog } from '../daily-logs/dailyLogs';
import { query, refuse, routes, today, type Call } from '../http';
import { scopeShownTo, sideInPath } from './partnerships';
import { sharedCycles, sharedDay, sharedLog } from './sharedView';

/** What a linked partner shares, as far as she shares it. */
export function sharedRecordRoutes() {
  return routes()
    .get('/partners/:id/logs', (call) => {
      const { partner, scope } = sharedBy(call);
      const logs = partner.service.store.rows(dailyLogs, partner.owner);
      const days = calendarOf(partner, query(call, calendarRangeQuerySchema));
      return call.json(
        days.flatMap((day) => {
          // A day up to today without a log gets an empty one, so a gap does not reveal that she
          // wrote nothing. With today at 2026-03-10, an unwritten 9 March still tells the day of
          // the cycle if that is shared, while an unwritten 12 March is left out.
          const log = logs.get(day.date) ?? (day.date <= partner.today ? emptyLog(day.date) : undefined);
          return (log && sharedLog(log, day, scope)) ?? [];
        }),
      );
    })
    .get('/partners/:id/predictions', (call) => {
      const { partner, scope } = sharedBy(call);
      const { startDate, endDate } = query(call, calendarRangeQuerySchema);
      // Hidden predictions look the same as having none.
      if (!scope.predictions) return call.json([]);

      return call.json(
        predictionsForPartner(partner).filter(
          ({ predictedStart, predictedEnd, predictedLength }) =>
            predictedEnd >= startDate && daysFrom(endDate, predictedStart) <= predictedLength,
        ),
      );
    })
    .get('/partners/:id/cycles', (call) => {
      const { partner, scope } = sharedBy(call);
      return call.json(sharedCycles(historyOf(partner).cycles, scope));
    })
    .get('/partners/:id/calendar', (call) => {
      const { partner, scope } = sharedBy(call);
      const days = calendarOf(partner, query(call, partnerCalendarQuerySchema));
      // Unlike the logs, each calendar day is kept, with its unshared fields blanked.
      return call.json(days.map((day) => sharedDay(day, scope, partner.today)));
    });
}

function sharedBy(call: Call) {
  const { service } = call.var;
  const side = sideInPath(call);
  // A pending side passes sideInPath, so it has to be stopped here.
  if (side.status !== PartnerStatus.ACTIVE) return refuse(403, 'You are not linked yet');

  const partner: CyclesOf = { service, owner: side.partnerId, today: today(call), isShared: true };
  // The scope is the one that the partner set, not the caller's own, and it is empty while the
  // partner has the feature off.
  return { partner, scope: scopeShownTo(service, side) };
}
