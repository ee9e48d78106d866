import { updatePreferencesSchema } from '@ambrel/domain';

import { body, routes } from '../http';
import { changePreferences, preferencesOf } from './preferences';

export function preferenceRoutes() {
  return routes()
    .get('/preferences', (call) => call.json(preferencesOf(call.var.service, call.var.account.id)))
    .patch('/preferences', async (call) => {
      const change = await body(call, updatePreferencesSchema);
      return call.json(changePreferences(call.var.service, call.var.account.id, change));
    });
}
