import { updatePreferencesSchema } from '@ambrel/domain';

import { body, routes } from '../http';
import { changePreferences, preferencesOf } from './preferences';

export function preferenceRoutes() {
  return routes()
    .get('/preferences', (call) => {
      const { service, account } = call.var;
      const preferences = preferencesOf(service, account.id);
      const timezone = call.req.header('X-Timezone') ?? preferences.timezone;
      return call.json(
        timezone === preferences.timezone
          ? preferences
          : changePreferences(service, account.id, { timezone }),
      );
    })
    .patch('/preferences', async (call) => {
      const change = await body(call, updatePreferencesSchema);
      return call.json(changePreferences(call.var.service, call.var.account.id, change));
    });
}
