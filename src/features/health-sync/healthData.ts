import type { HealthSample } from '@ambrel/api-client';
import { HealthPlatform, type BleedingIntensity, type HealthSampleType } from '@ambrel/domain';

import { DEFAULT_SAMPLE_TYPES } from './directions';
import { claimPhone, isOthersPhone } from './ownPhone';
import { HealthSyncPhase, reportHealthSyncError } from './report';
import { androidProvider } from './store/androidProvider';
import { PATIENCE_MS, withTimeout } from './withTimeout';

// Her phone's own health data, whatever the phone. None of this rejects because of what the phone refuses.

export const getHealthPlatform = (): HealthPlatform => HealthPlatform.HEALTH_CONNECT;

export const isHealthAvailable = androidProvider.isAvailable;

/** The phone has health data, and no other account has connected it: Android asks for the app, not for each account. */
export const hasOwnHealthData = async (): Promise<boolean> =>
  (await isHealthAvailable()) && !(await isOthersPhone());

/** The kinds that she lets us read. */
export const getReadableTypes = androidProvider.getReadableTypes;

export const canReadInBackground = androidProvider.canReadInBackground;

/** Asks her to let us read. True when she allows anything at all. */
export const requestHealthPermissions = () => connect(androidProvider.requestPermissions());

/** Asks her to let us write as well. True when this kind may be written. */
export const requestHealthWritePermissions = (type: HealthSampleType) =>
  connect(androidProvider.requestWritePermissions(type));

async function connect(request: Promise<boolean>): Promise<boolean> {
  const isGranted = await request;
  if (isGranted) await claimPhone();
  return isGranted;
}

export interface HealthReadings {
  samples: HealthSample[];
  /** Some kind could not be read. The others are there. */
  hadError: boolean;
}

/**
 * The readings since then, kind after kind. What she hasn't allowed is left out, and so is what we wrote ourselves: a day
 * that she has deleted since would come back.
 */
export async function syncHealthDataDetailed(
  since: Date,
  sampleTypes: HealthSampleType[] = DEFAULT_SAMPLE_TYPES,
  { withOurs = false } = {},
): Promise<HealthReadings> {
  let samples: HealthSample[] = [];
  let hadError = false;
  for (const type of sampleTypes) {
    try {
      samples = samples.concat(await androidProvider.readSamples(type, since, { withOurs }));
    } catch (failure) {
      hadError = true;
      reportHealthSyncError(failure, getHealthPlatform(), HealthSyncPhase.READ, type);
    }
  }
  return { samples, hadError };
}

/** All that the phone knows. A new account finds what an earlier one has written there. */
export const syncHealthData = async (
  since: Date,
  sampleTypes?: HealthSampleType[],
): Promise<HealthSample[]> => (await syncHealthDataDetailed(since, sampleTypes, { withOurs: true })).samples;

export const writeMenstrualFlow = (date: Date, intensity: BleedingIntensity): Promise<boolean> =>
  succeeds(androidProvider.writeMenstrualFlow(date, intensity));

export const writeBasalTemperature = (date: Date, celsius: number): Promise<boolean> =>
  succeeds(androidProvider.writeBasalTemperature(date, celsius));

export const deleteMenstrualFlow = (date: Date): Promise<boolean> =>
  succeeds(androidProvider.deleteMenstrualFlow(date));

export const deleteBasalTemperature = (date: Date): Promise<boolean> =>
  succeeds(androidProvider.deleteBasalTemperature(date));

/** Takes back all that we have ever written there. */
export const deleteOurHealthData = (): Promise<boolean> => succeeds(androidProvider.deleteAll());

const succeeds = (work: Promise<void>): Promise<boolean> =>
  withTimeout(work, PATIENCE_MS).then(
    () => true,
    () => false,
  );
