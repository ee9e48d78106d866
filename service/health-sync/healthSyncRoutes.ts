import {
  HealthSyncDirection,
  healthSyncPayloadSchema,
  isRealDay,
  updateSyncDirectionsSchema,
  type healthSyncStateSchema,
} from '@ambrel/domain';
import type { z } from 'zod';

import { body, own, routes, type Call } from '../http';
import { table } from '../store';
import { writeIntoDiary } from './diaryImport';
import { healthSamples, sampleKey, type HealthSample } from './healthSamples';

type DirectionSetting = z.output<typeof updateSyncDirectionsSchema>['preferences'][number];

const directions = table<DirectionSetting>('health-sync-directions');
export const syncStates = table<z.output<typeof healthSyncStateSchema>>('health-sync-states');

/** What her phone's health store sends, kind by kind as she allows it. */
export function healthSyncRoutes() {
  return routes()
    .post('/health-sync/sync', async (call) => {
      const { platform, samples } = await body(call, healthSyncPayloadSchema);
      const wanted = samples.filter(({ type, date }) => isRealDay(date) && isImported(call, type));
      for (const sample of wanted) own(call, healthSamples).put(sampleKey(sample), sample);
      writeIntoDiary(call, wanted);

      const lastSyncAt = call.var.service.now().toISOString();
      for (const sampleType of new Set(wanted.map(({ type }) => type))) {
        const state = { sampleType, direction: HealthSyncDirection.IMPORT, lastSyncAt, platform };
        own(call, syncStates).put(sampleType, state);
      }
      return call.json({ count: wanted.length });
    })
    .get('/health-sync/sync-state', (call) => call.json(own(call, syncStates).list()))
    .get('/health-sync/directions', (call) => call.json(own(call, directions).list()))
    .put('/health-sync/directions', async (call) => {
      const { preferences } = await body(call, updateSyncDirectionsSchema);
      for (const setting of preferences) own(call, directions).put(setting.sampleType, setting);
      return call.json(own(call, directions).list());
    });
}

/** A kind comes in unless she has said otherwise. */
function isImported(call: Call, type: HealthSample['type']): boolean {
  const { direction = HealthSyncDirection.IMPORT } = own(call, directions).get(type) ?? {};
  return direction === HealthSyncDirection.IMPORT || direction === HealthSyncDirection.BOTH;
}
