/*
 * Runs a pregnancy from its entry to its end and mounts the routes for kicks, contractions,
 * checklist and photos beside it. A pregnancy is current while its endedOn is null. The reads
 * answer null without one, while changing, ending and deleting go through ongoing and refuse with
 * 404. Entering, ending or deleting a pregnancy also sets the account's goal, so the row and the
 * goal move together.
 */
import { randomUUID } from 'node:crypto';

import {
  addToDay,
  createPregnancySchema,
  daysFrom,
  endPregnancySchema,
  PREGNANCY_DAYS,
  PregnancyOutcome,
  pregnancyProgress,
  updatePregnancySchema,
  UserGoal,
} from '@ambrel/domain';

import { changeAccount } from '../accounts/accounts';
import { callersCycles, historyOf, isInterrupted } from '../cycles/cycleRecords';
import { realDay } from '../daily-logs/dailyLogRoutes';
import { dailyLogs } from '../daily-logs/dailyLogs';
import { body, own, refuse, routes, today, type Call } from '../http';
import { withdrawPregnancyNews } from '../inbox/inbox';
import { bumpPhotoRoutes } from './bumpPhotoRoutes';
import { checklistRoutes } from './checklistRoutes';
import { contractionRoutes } from './contractionRoutes';
import { forgetPregnancy } from './forgetPregnancy';
import { kickRoutes } from './kickRoutes';
import { currentPregnancy, pregnancies } from './pregnancies';
import { weightCorridor } from './weightCorridor';

export function pregnancyRoutes() {
  return routes()
    .get('/pregnancy', (call) => call.json(currentPregnancy(call) ?? null))
    .get('/pregnancy/week-info', (call) => {
      const pregnancy = currentPregnancy(call);
      if (!pregnancy) return call.json(null);
      const { dueDate } = pregnancy;
      // Reaches 0 on the due date and is negative after it.
      const daysUntilDue = daysFrom(today(call), dueDate);
      return call.json({ ...pregnancyProgress(daysUntilDue), daysUntilDue, dueDate });
    })
    .get('/pregnancy/weight-corridor', (call) => {
      const pregnancy = currentPregnancy(call);
      const logs = own(call, dailyLogs).list();
      return call.json(pregnancy ? weightCorridor(pregnancy, logs, today(call)) : null);
    })
    .post('/pregnancy', async (call) => {
      // An answer without lmpDate falls back on the last period in her records.
      const { dueDate, lmpDate = lastPeriod(call) } = await body(call, createPregnancySchema);
      if (!dueDate && !lmpDate) refuse(400, 'Tell the due date or the last period');

      // a second answer to the same question corrects the first one
      const pregnancy = currentPregnancy(call) ?? { id: randomUUID(), endedOn: null, outcome: null };
      // A due date wins over the last period; without one, it is the last period plus
      // PREGNANCY_DAYS, the same distance that firstDay takes off again. It is worked out before
      // the goal and the row are written, so a refusal up to here changes neither.
      const day = realDay(dueDate ?? addToDay(realDay(lmpDate!), PREGNANCY_DAYS));
      changeGoal(call, UserGoal.PREGNANT);
      return call.json(own(call, pregnancies).put(pregnancy.id, { ...pregnancy, dueDate: day }), 201);
    })
    .patch('/pregnancy', async (call) => {
      const change = await body(call, updatePregnancySchema);
      const pregnancy = ongoing(call);
      const { dueDate = pregnancy.dueDate } = change;
      return call.json(own(call, pregnancies).put(pregnancy.id, { ...pregnancy, dueDate: realDay(dueDate) }));
    })
    .post('/pregnancy/end', async (call) => {
      const { outcome } = await body(call, endPregnancySchema);
      const pregnancy = ongoing(call);
      // The row stays, with its end set: the lists of photos and sessions still find the latest
      // pregnancy through it, and the period-return check falls back on endedOn where no baby is
      // recorded.
      own(call, pregnancies).put(pregnancy.id, { ...pregnancy, outcome, endedOn: today(call) });
      const isBirth = outcome === PregnancyOutcome.BIRTH;
      if (!isBirth) withdrawPregnancyNews(call.var.service, call.var.account.id);
      changeGoal(call, isBirth ? UserGoal.POSTPARTUM : UserGoal.TRACKING);
      return call.body(null, 204);
    })
    .delete('/pregnancy', (call) => {
      // Called for its refusal alone. forgetPregnancy returns quietly when there is no pregnancy,
      // and the goal would then be changed all the same.
      ongoing(call);
      forgetPregnancy(call);
      changeGoal(call, UserGoal.TRACKING);
      return call.body(null, 204);
    })
    .route('/', kickRoutes())
    .route('/', contractionRoutes())
    .route('/', checklistRoutes())
    .route('/', bumpPhotoRoutes());
}

const ongoing = (call: Call) => currentPregnancy(call) ?? refuse(404, 'There is no pregnancy');

/** None while she waits for the first one after a pregnancy. */
function lastPeriod(call: Call): string | undefined {
  const cycles = callersCycles(call);
  // Also undefined when no cycle is recorded; the post then needs a day from her.
  return isInterrupted(cycles, today(call)) ? undefined : historyOf(cycles).cycles.at(-1)?.startDate;
}

const changeGoal = (call: Call, goal: UserGoal) =>
  changeAccount(call.var.service, call.var.account.id, { goal });
