/*
 * Serves and changes the account's preferences; a change goes through the schema before it is
 * stored, and the answer is read anew so that it holds the defaults too.
 */
import { updatePreferencesSchema } from '@ambrel/domain';

import { body, routes } from '../http';
import { changePreferences, ownPreferences } from './preferences';

export function preferenceRoutes() {
  return routes()
    .get('/preferences', (call) => call.json(ownPreferences(call)))
    .patch('/preferences', async (call) => {
      const change = await body(call, updatePreferencesSchema);
      changePreferences(call.var.service, call.var.account.id, change);
      return call.json(ownPreferences(call));
    });
}
