/*
 * Asks whether her period is back after a birth and takes her answer. The check weighs her logs,
 * the day of the birth and the last dismissal. Confirming records a period on the first day of the
 * bleeding and moves the account's goal to tracking, for which the check answers false. Dismissing
 * stores today, so a bleeding that has begun by then isn't asked about again.
 */
import { confirmPeriodReturnSchema, hasPeriod, UserGoal } from '@ambrel/domain';

import { changeAccount, toUser } from '../accounts/accounts';
import { realDay } from '../daily-logs/dailyLogRoutes';
import { dailyLogs, emptyLog } from '../daily-logs/dailyLogs';
import { body, own, routes, today } from '../http';
import { pregnancies } from '../pregnancy/pregnancies';
import { table } from '../store';
import { babies } from './babyRoutes';
import { bleedingStart, isPeriodReturnLikely, latestBleeding } from './periodReturn';

/** The day on which she last said that her period has not come back. */
const dismissals = table<string>('period-return-dismissals');

export function periodReturnRoutes() {
  return routes()
    .get('/postpartum/check-period-return', (call) => {
      // The baby's birth date comes before the end of the last pregnancy. With neither, the check
      // runs without its rule about the first weeks.
      const likelyPeriodReturn =
        call.var.account.goal === UserGoal.POSTPARTUM &&
        isPeriodReturnLikely({
          logs: own(call, dailyLogs).list(),
          today: today(call),
          birth:
            own(call, babies).list().at(-1)?.birthDate ??
            own(call, pregnancies).list().at(-1)?.endedOn ??
            undefined,
          dismissedOn: own(call, dismissals).get('latest'),
        });
      return call.json({ likelyPeriodReturn });
    })
    .post('/postpartum/confirm-period-return', async (call) => {
      const answer = await body(call, confirmPeriodReturnSchema);
      const logs = own(call, dailyLogs);
      // Without a date in the answer the latest bleeding up to today counts, and without one of
      // those, today.
      const { bleedingDate = latestBleeding(logs.list(), today(call)) ?? today(call) } = answer;
      // she may answer on the third day: the cycle begins with the first one
      const date = bleedingStart(logs.list(), realDay(bleedingDate));
      const log = logs.get(date) ?? emptyLog(date);
      logs.put(date, { ...log, ...hasPeriod(true)(log) });
      return call.json(
        toUser(changeAccount(call.var.service, call.var.account.id, { goal: UserGoal.TRACKING })),
      );
    })
    .post('/postpartum/dismiss-period-return', (call) => {
      // One fixed key, so a later dismissal replaces the earlier one.
      own(call, dismissals).put('latest', today(call));
      return call.body(null, 204);
    });
}
