/*
 * Takes samples from the phone's health store, keeps those the caller allows, and hands the ones
 * not seen before to the diary. The directions she sets through the PUT route decide which kinds
 * the next sync lets in. Each sync also leaves a state per kind, which the sync-state route lists.
 */
import {
  HealthSyncDirection,
  healthSyncPayloadSchema,
  isHealthImported,
  isRealDay,
  updateSyncDirectionsSchema,
  type healthSyncStateSchema,
} from '@ambrel/domain';
import type { z } from 'zod';

import { body, own, routes } from '../http';
import { table } from '../store';
import { writeIntoDiary } from './diaryImport';
import { healthSamples, isForgotten, sampleKey } from './healthSamples';

type DirectionSetting = z.output<typeof updateSyncDirectionsSchema>['preferences'][number];

const directions = table<DirectionSetting>('health-sync-directions');
export const syncStates = table<z.output<typeof healthSyncStateSchema>>('health-sync-states');

/** What her phone's health store sends, kind by kind as she allows it. */
export function healthSyncRoutes() {
  return routes()
    .post('/health-sync/sync', async (call) => {
      const { platform, samples } = await body(call, healthSyncPayloadSchema);
      const { service, account } = call.var;
      const chosen = new Map(
        own(call, directions)
          .list()
          .map(({ sampleType, direction }) => [sampleType, direction]),
      );
      const wanted = samples.filter(
        (sample) =>
          isRealDay(sample.date) &&
          isHealthImported(sample.type, chosen) &&
          !isForgotten(service, account.id, sample),
      );
      const known = own(call, healthSamples);
      // Has to come before the loop below: once the samples are stored, their keys are known and
      // nothing would reach the diary.
      const news = wanted.filter((sample) => !known.get(sampleKey(sample)));
      for (const sample of wanted) known.put(sampleKey(sample), sample);
      writeIntoDiary(call, news); // what she has taken out of a day since must not come back

      const lastSyncAt = service.now().toISOString();
      // One state per kind, however many samples came: three of one kind and two of another write
      // two states. A kind whose samples were all filtered out keeps its old time.
      for (const sampleType of new Set(wanted.map(({ type }) => type))) {
        const state = { sampleType, direction: HealthSyncDirection.IMPORT, lastSyncAt, platform };
        own(call, syncStates).put(sampleType, state);
      }
      // Counts what was accepted, samples known from earlier syncs included, so it can be higher
      // than what the diary got.
      return call.json({ count: wanted.length });
    })
    .get('/health-sync/sync-state', (call) => call.json(own(call, syncStates).list()))
    .get('/health-sync/directions', (call) => call.json(own(call, directions).list()))
    .put('/health-sync/directions', async (call) => {
      const { preferences } = await body(call, updateSyncDirectionsSchema);
      // Kinds that the body leaves out keep the direction they had.
      for (const setting of preferences) own(call, directions).put(setting.sampleType, setting);
      return call.json(own(call, directions).list());
    });
}
