import {
  HealthPlatform,
  HealthSampleType,
  HealthSyncDirection,
  type healthSampleSchema,
  type healthSyncPayloadSchema,
  type healthSyncStateSchema,
} from '@ambrel/domain';
import { queryOptions, useQuery } from '@tanstack/react-query';
import type { z } from 'zod';

import { useChange } from '../changes';
import { apiClient } from '../client';
import { inTurn } from '../inTurn';
import { HEALTH_DIRECTIONS_KEY, HEALTH_STATE_KEY } from '../queryKeys';
import { read } from '../read';
import { anyOf, instant, list, needed, oneOf, or, record, text } from '../records';

/** One reading of her phone's health data. */
export type HealthSample = z.input<typeof healthSampleSchema>;
export type HealthSyncPayload = z.input<typeof healthSyncPayloadSchema>;

/** When a kind of reading last came in, or went out. */
export type HealthSyncState = z.output<typeof healthSyncStateSchema>;

const asSyncState = record<HealthSyncState>({
  sampleType: needed(oneOf(HealthSampleType)),
  direction: or(text, ''),
  lastSyncAt: needed(instant),
  platform: needed(anyOf(HealthPlatform)),
});

/** What she chose for a kind of reading. A kind without a setting comes in and doesn't go out. */
export interface HealthSyncDirectionSetting {
  sampleType: HealthSampleType;
  direction: HealthSyncDirection;
}

const asDirection = record<HealthSyncDirectionSetting>({
  sampleType: needed(oneOf(HealthSampleType)),
  direction: or(oneOf(HealthSyncDirection), HealthSyncDirection.OFF), // nothing is exchanged that she may not have meant
});

/** Hundreds of readings take their time. */
const UPLOAD_LIMIT_MS = 30_000;

export const sendHealthSamples = async (payload: HealthSyncPayload): Promise<void> =>
  void (await apiClient.post('/health-sync/sync', payload, { timeout: UPLOAD_LIMIT_MS }));

export const useSyncHealth = () => useChange('healthSamples', sendHealthSamples);

export const useHealthSyncState = () =>
  useQuery({ queryKey: HEALTH_STATE_KEY, queryFn: () => read('/health-sync/sync-state', list(asSyncState)) });

export const readSyncDirections = () => read('/health-sync/directions', list(asDirection));

export const syncDirectionsQuery = queryOptions({
  queryKey: HEALTH_DIRECTIONS_KEY,
  queryFn: readSyncDirections,
});

export const useSyncDirections = () => useQuery(syncDirectionsQuery);

export const useUpdateSyncDirections = () =>
  useChange('healthDirections', (change: { preferences: HealthSyncDirectionSetting[] }) =>
    // in turn, so that her last choice is the one that stays
    inTurn('health directions', async () => void (await apiClient.put('/health-sync/directions', change))),
  );
