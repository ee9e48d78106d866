import { change, sendHealthSamples, type HealthSample } from '@ambrel/api-client';

import { getHealthPlatform } from '../healthData';
import { HealthSyncPhase, reportHealthSyncError } from '../report';
import { withTimeout } from '../withTimeout';

export const POST_TIMEOUT_MS = 30_000;
/** The service takes up to 1000 at once. */
export const MAX_BATCH_SIZE = 900;

interface Upload {
  posted: number;
  chunkCount: number;
  /** The rest was not sent. */
  hadError: boolean;
}

/**
 * Sends the readings batch after batch, up to the first that fails. What follows from them is fetched once, at the end: a first
 * import has dozens of batches.
 */
export function uploadSamples(samples: HealthSample[], isSameSession: () => boolean): Promise<Upload> {
  const batches = chunkSamples(samples, MAX_BATCH_SIZE);
  const upload = () => sendAll(batches, isSameSession);
  return batches.length > 0 ? change('healthSamples', upload) : upload();
}

/** They were read for one session: what is left of them must not reach the account of whoever signs in next. */
async function sendAll(batches: HealthSample[][], isSameSession: () => boolean): Promise<Upload> {
  const platform = getHealthPlatform();
  let posted = 0;
  for (const batch of batches) {
    if (!isSameSession()) return { posted, chunkCount: batches.length, hadError: true };
    try {
      await withTimeout(sendHealthSamples({ platform, samples: batch }), POST_TIMEOUT_MS);
    } catch (failure) {
      reportHealthSyncError(failure, platform, HealthSyncPhase.MUTATION);
      return { posted, chunkCount: batches.length, hadError: true };
    }
    posted += batch.length;
  }
  return { posted, chunkCount: batches.length, hadError: false };
}

export const chunkSamples = <Sample>(samples: Sample[], size: number): Sample[][] =>
  Array.from({ length: Math.ceil(samples.length / size) }, (_, index) =>
    samples.slice(index * size, (index + 1) * size),
  );
