/*
 * Hands the calls of `HealthStore` on to Health Connect, adapting those whose form differs.
 */
import * as HealthConnect from 'react-native-health-connect';

import type { HealthStore } from './healthRecords';
import { askOtherApp } from './otherApp';

export const healthStore: HealthStore = {
  getSdkStatus: async () => HealthConnect.getSdkStatus(), // fails at once in a build without it
  initialize: () => HealthConnect.initialize(),
  getGrantedPermissions: HealthConnect.getGrantedPermissions,
  requestPermission: (permissions) =>
    askOtherApp(() =>
      HealthConnect.requestPermission(permissions as Parameters<typeof HealthConnect.requestPermission>[0]),
    ),
  readRecords: HealthConnect.readRecords,
  insertRecords: HealthConnect.insertRecords,
  // The names go in as client record ids, beside an empty list of Health Connect's own. An empty
  // `clientRecordIds` still takes this branch; only a missing one deletes everything since 1970.
  deleteRecords: (type, clientRecordIds) =>
    clientRecordIds
      ? HealthConnect.deleteRecordsByUuids(type, [], clientRecordIds)
      : HealthConnect.deleteRecordsByTimeRange(type, {
          operator: 'after',
          startTime: new Date(0).toISOString(),
        }),
};
