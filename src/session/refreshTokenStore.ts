import { abandonRequests, isSigningOut } from '@ambrel/api-client';

import { secureStore } from '@/platform/secureStore';
import { pause, READ_RETRY_WAITS_MS, readPatiently, warnOfSecureStore } from './secureEntries';

export const REFRESH_TOKEN = 'ambrel_refresh_token';

const WRITE_RETRY_WAIT_MS = 300;

export interface RefreshTokenRead {
  token: string | null;
  /** The store didn't answer. That is not the same as holding no token. */
  readFailed: boolean;
}

/** What is still on its way into the secure store, or was refused by it. Null when the store holds what it should. */
let latest: { token: string | null } | null = null;
let lastWrite: Promise<unknown> = Promise.resolve();

/** Her token during a sign-out: gone from the phone, but her last changes may still need it, or renew it. */
let carried: Promise<RefreshTokenRead> = Promise.resolve({ token: null, readFailed: false });

/**
 * The one token by which the phone stays signed in. Writes and removals happen one after the other, and one that has
 * been overtaken doesn't happen at all. What the phone refuses to store holds until the app ends.
 */
export const refreshTokenStore = {
  async read(): Promise<RefreshTokenRead> {
    if (isSigningOut()) return carried;
    try {
      return { token: latest ? latest.token : await readPatiently(REFRESH_TOKEN), readFailed: false };
    } catch {
      warnOfSecureStore('refresh token read failed after retries', {
        attempts: READ_RETRY_WAITS_MS.length + 1,
      });
      return { token: null, readFailed: true };
    }
  },

  /** False when the token could not be stored. */
  async write(token: string): Promise<boolean> {
    if (isSigningOut()) {
      carried = Promise.resolve({ token, readFailed: false });
      return true;
    }
    const isStored = await bringTo(token, () =>
      secureStore.set(REFRESH_TOKEN, token, { afterFirstUnlock: true }),
    );
    if (!isStored) warnOfSecureStore('refresh token write failed after retry', { key: REFRESH_TOKEN });
    return isStored;
  },

  /** Starts the next session with its token. When that can't be stored, all stays as it was. */
  async start(token: string): Promise<boolean> {
    abandonRequests();
    const before = latest;
    const isStored = await refreshTokenStore.write(token);
    if (!isStored && latest?.token === token) latest = before;
    return isStored;
  },

  /** Keeps it in the memory when she signs out. Her last changes may renew it: what this returns reads the latest. */
  carry(): () => Promise<RefreshTokenRead> {
    carried = refreshTokenStore.read();
    return () => carried;
  },

  async remove(): Promise<void> {
    const isRemoved = await bringTo(null, () => secureStore.remove(REFRESH_TOKEN));
    if (!isRemoved) warnOfSecureStore('refresh token delete failed', { key: REFRESH_TOKEN });
  },
};

/** Changes the entry when its turn has come. False when the phone refused twice. */
async function bringTo(token: string | null, change: () => Promise<void>): Promise<boolean> {
  const wanted = { token };
  latest = wanted;
  const changeUnlessOvertaken = async () => {
    if (latest === wanted) await change();
  };

  const isDone = lastWrite
    .then(changeUnlessOvertaken)
    .catch(() => pause(WRITE_RETRY_WAIT_MS).then(changeUnlessOvertaken))
    .then(
      () => true,
      () => false,
    );
  lastWrite = isDone;
  if (!(await isDone)) return false;
  if (latest === wanted) latest = null;
  return true;
}
