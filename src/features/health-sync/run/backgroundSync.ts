import { readSyncDirections, watchSession } from '@ambrel/api-client';

import { registerPeriodicTask } from '@/platform/backgroundTask';
import { resumeSession } from '@/session';
import { filterImportTypes, toDirectionMap } from '../directions';
import { canReadInBackground, syncHealthDataDetailed } from '../healthData';
import { tryToClaimPhone } from '../ownPhone';
import { uploadSamples } from './uploadSamples';

export const HEALTH_SYNC_TASK = 'AMBREL_HEALTH_SYNC';

const INTERVAL_MINUTES = 4 * 60;

export const registerBackgroundSync = () => registerPeriodicTask(HEALTH_SYNC_TASK, INTERVAL_MINUTES);

/**
 * Brings in the last hours while no screen is there to do it. What it misses comes with the next start of the app. False
 * when something failed.
 */
export async function syncInBackground(): Promise<boolean> {
  try {
    return await sync();
  } catch {
    return false;
  }
}

async function sync(): Promise<boolean> {
  const isSameSession = watchSession();
  if (!(await resumeSession())) return true; // signed out, or out of reach
  if (!(await canReadInBackground()) || !(await tryToClaimPhone())) return true;

  // Asked for anew each time: what she switched off must not leave the phone.
  const sampleTypes = filterImportTypes(undefined, toDirectionMap(await readSyncDirections()));
  const since = new Date(Date.now() - INTERVAL_MINUTES * 60_000);
  const { samples, hadError } = await syncHealthDataDetailed(since, sampleTypes);

  const upload = await uploadSamples(samples, isSameSession);
  return !hadError && !upload.hadError;
}
