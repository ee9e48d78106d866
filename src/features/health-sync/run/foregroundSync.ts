import {
  addBreadcrumb,
  BreadcrumbCategory,
  queryClient,
  syncDirectionsQuery,
  watchSession,
} from '@ambrel/api-client';
import { create } from 'zustand';

import { plainStore } from '@/platform/plainStore';
import { filterImportTypes, toDirectionMap } from '../directions';
import {
  getHealthPlatform,
  getReadableTypes,
  isHealthAvailable,
  syncHealthDataDetailed,
} from '../healthData';
import { tryToClaimPhone } from '../ownPhone';
import { HealthSyncPhase, reportHealthSyncError } from '../report';
import { uploadSamples } from './uploadSamples';

const MINUTE = 60_000;
const HOUR = 60 * MINUTE;
/** A run that goes on for longer no longer holds up the next. */
const IN_FLIGHT_MS = 3 * MINUTE;
const PAUSE_MS = HOUR;
/** Watches hand in their readings late. */
const OVERLAP_MS = 48 * HOUR;
const FIRST_WINDOW_MS = 30 * 24 * HOUR;

/** When the last complete run began. */
const CURSOR = 'health_last_sync_at';

interface Run {
  startedAt: number;
  /** She asked for it herself, so it doesn't wait for the hour to pass. */
  isForced: boolean;
  isSameSession: () => boolean;
  end: Promise<void>;
}

/** The latest run, whoever asked for it: the tabs, the log form or the settings. */
let current: Run | null = null;

export const useSyncProgress = create(() => ({ isSyncing: false }));

/** Brings in what the phone has measured, or joins the run that does. Resolves when it has ended, and never rejects. */
export function startSync({ isForced }: { isForced: boolean }): Promise<void> {
  const startedAt = Date.now();
  if (current && current.isSameSession() && startedAt - current.startedAt < IN_FLIGHT_MS) {
    current.isForced ||= isForced;
    return current.end;
  }
  const run: Run = { startedAt, isForced, isSameSession: watchSession(), end: Promise.resolve() };
  current = run;
  run.end = sync(run)
    .catch((failure) => reportHealthSyncError(failure, getHealthPlatform(), HealthSyncPhase.MUTATION))
    .finally(() => {
      if (current !== run) return; // a newer run has taken over
      current = null;
      useSyncProgress.setState({ isSyncing: false });
    });
  return run.end;
}

async function sync(run: Run): Promise<void> {
  if (!(await isHealthAvailable())) return;
  const cursor = await readCursor(run);
  if (!run.isForced && run.startedAt - cursor < PAUSE_MS) return;
  if ((await getReadableTypes()).length === 0 || !(await tryToClaimPhone())) return;

  useSyncProgress.setState({ isSyncing: true });
  const directions = await knownDirections();
  if (!directions) return;

  const platform = getHealthPlatform();
  note('health sync run', { platform, forced: run.isForced });

  const since = new Date(cursor ? cursor - OVERLAP_MS : run.startedAt - FIRST_WINDOW_MS);
  const { samples, hadError: readError } = await syncHealthDataDetailed(
    since,
    filterImportTypes(undefined, directions),
  );
  const { hadError: mutationError, ...upload } = await uploadSamples(samples, run.isSameSession);

  const result = { platform, fetched: samples.length, ...upload };
  if (readError || mutationError) {
    note('health sync incomplete (cursor held)', { ...result, readError, mutationError }, 'warning');
    return;
  }
  if (run.isSameSession()) await plainStore.set(CURSOR, String(run.startedAt));
  note('health sync ok', result);
}

/** 0 before the first complete run. One from the future tells of a clock that was wrong. */
async function readCursor({ startedAt }: Run): Promise<number> {
  const cursor = Number(await plainStore.get(CURSOR));
  return cursor <= startedAt ? cursor : 0;
}

/** Until the service has said what she switched off, nothing leaves the phone. */
export async function knownDirections() {
  try {
    return toDirectionMap(await queryClient.fetchQuery(syncDirectionsQuery));
  } catch {
    return null;
  }
}

const note = (message: string, data: Record<string, unknown>, level?: 'warning') =>
  addBreadcrumb({ category: BreadcrumbCategory.HEALTH_SYNC, message, data, level });
