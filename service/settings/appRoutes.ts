import { versionCheckQuerySchema } from '@ambrel/domain';

import { query, routes } from '../http';
import { appState } from './appState';

const WEBSITE = 'https://ambrel.example';

export function appRoutes() {
  return routes()
    .get('/app/features', (call) => call.json(appState(call.var.service).features))
    .get('/app/config', (call) => {
      query(call, versionCheckQuerySchema);
      const { maintenanceMode, updateStatus } = appState(call.var.service);
      return call.json({
        maintenanceMode,
        updateStatus,
        appStoreUrl: `${WEBSITE}/ios`,
        googlePlayUrl: `${WEBSITE}/android`,
        ruStoreUrl: `${WEBSITE}/rustore`,
        apkUrl: `${WEBSITE}/ambrel.apk`,
        websiteUrl: WEBSITE,
      });
    });
}
