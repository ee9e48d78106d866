/*
 * Lets a user change her name, goal and push token, export her records, and delete her cycle data
 * or the whole account. The handlers take the account from call.var, so signedIn has to run before
 * these routes. Bodies go through a schema before anything is written. Changes answer with the
 * account as toUser shows it, and the push token and the deletions answer with an empty 204.
 */
import { updateGoalSchema, updateProfileSchema, UserGoal } from '@ambrel/domain';
import { z } from 'zod';

import { forgetCycleData } from '../cycles/cycleData';
import { body, routes } from '../http';
import { leavePregnancy } from '../pregnancy/forgetPregnancy';
import { changeAccount, deleteAccount, reachBy, toUser } from './accounts';

/**
 * An empty token is turned down here, so this route can replace a push token but not clear it.
 */
const pushTokenSchema = z.object({ pushToken: z.string().min(1).max(500) });

/** Who she is, and what she may take with her or have deleted. */
export function profileRoutes() {
  return routes()
    .patch('/users/profile', async (call) => {
      const { displayName } = await body(call, updateProfileSchema);
      return call.json(toUser(changeAccount(call.var.service, call.var.account.id, { displayName })));
    })
    .patch('/users/me/goal', async (call) => {
      const { goal } = await body(call, updateGoalSchema);
      // Runs for every goal but PREGNANT, whatever her goal was before, and ahead of the change to
      // the account, so the new goal is stored only once leavePregnancy has returned without an
      // error.
      if (goal !== UserGoal.PREGNANT) leavePregnancy(call); // she was told so before she left it
      return call.json(toUser(changeAccount(call.var.service, call.var.account.id, { goal })));
    })
    .patch('/auth/push-token', async (call) => {
      const { pushToken } = await body(call, pushTokenSchema);
      reachBy(call.var.service, call.var.account.id, pushToken);
      return call.body(null, 204);
    })
    .get('/users/me/export', (call) => {
      const { service, account } = call.var;
      // Codes and pictures are taken out by name and the rest is passed on as it is. A new kind of
      // record that everythingOf returns therefore lands in the export unless it is named here
      // too.
      const { codes: _codes, pictures: _pictures, ...records } = service.store.everythingOf(account.id);
      return call.json({ user: toUser(account), ...records });
    })
    .delete('/users/me/cycle-data', (call) => {
      forgetCycleData(call.var.service, call.var.account.id);
      return call.body(null, 204);
    })
    .delete('/users/me', (call) => {
      deleteAccount(call.var.service, call.var.account.id);
      return call.body(null, 204);
    });
}
