import { isSigningOut, withTimeoutFallback, type User } from '@ambrel/api-client';

import { untilInFront } from '@/platform/appState';
import { lastTime } from '@/platform/lastTime';
import { clearNotifications, giveUpPushToken } from '@/platform/notifications';
import { plainStore } from '@/platform/plainStore';
import { secureStore } from '@/platform/secureStore';
import { deleteAllTemporaryFiles } from '@/platform/temporaryFile';
import { redrawWidget } from '@/platform/widget/redrawWidget';
import { dropOldDraft } from './dropOldDraft';
import { REFRESH_TOKEN, refreshTokenStore } from './refreshTokenStore';
import { readPatiently, warnOfSecureStore } from './secureEntries';

const BIOMETRIC_ENABLED = 'ambrel_biometric_enabled';
const APP_LOCK_ENABLED = 'ambrel_app_lock_enabled';
const CACHED_USER = 'ambrel_cached_user';
const INSTALLED = 'ambrel_installed';

const FOREGROUND_WAIT_MS = 10_000;

/** What must outlive a restart: the refresh token, the lock flags and the last known user. */
export const authStorage = {
  getRefreshToken: refreshTokenStore.read,
  setRefreshToken: refreshTokenStore.write,
  removeRefreshToken: refreshTokenStore.remove,
  carryRefreshToken: refreshTokenStore.carry,

  /** For a sign-in, which must not go on without its token. */
  async persistLoginRefreshToken(token: string, userId: string): Promise<void> {
    await authStorage.clearAccountTraces(); // a session that was locked out by its owner's finger has left them
    await dropOldDraft(userId);
    if (!(await refreshTokenStore.start(token))) {
      throw new Error('Refresh token could not be saved to secure storage');
    }
  },

  async isBiometricEnabled(): Promise<boolean> {
    try {
      return (await secureStore.get(BIOMETRIC_ENABLED)) === 'true';
    } catch {
      warnOfSecureStore('SecureStore read failed', { key: BIOMETRIC_ENABLED });
      return false;
    }
  },
  setBiometricEnabled: (isOn: boolean) => secureStore.set(BIOMETRIC_ENABLED, String(isOn)),

  /** Rejects when the phone doesn't say: a lock that can't be read is not a lock that is off. */
  async isAppLockEnabled(): Promise<boolean> {
    try {
      return (await readPatiently(APP_LOCK_ENABLED)) === 'true';
    } catch (failure) {
      warnOfSecureStore('SecureStore read failed', { key: APP_LOCK_ENABLED });
      throw failure;
    }
  },
  setAppLockEnabled: (isOn: boolean) => secureStore.set(APP_LOCK_ENABLED, String(isOn)),

  async cacheUserProfile(user: User): Promise<void> {
    await plainStore.set(CACHED_USER, JSON.stringify(user)).catch(() => {});
  },

  async getCachedUserProfile(): Promise<User | null> {
    try {
      return JSON.parse((await plainStore.get(CACHED_USER)) || 'null');
    } catch {
      return null;
    }
  },

  async clearCachedUserProfile(): Promise<void> {
    await plainStore.remove(CACHED_USER).catch(() => {});
  },

  /** What the next account on this device must not find. `plainStore` lists which entries end with a session. */
  async clearAccountTraces(): Promise<void> {
    void giveUpPushToken();
    lastTime.forget();
    await plainStore.removeAllOf('session').catch(() => {});
    void redrawWidget().catch(() => {}); // her day stands on the home screen, too
    if (!isSigningOut()) deleteAllTemporaryFiles(); // or a picture may still be on its way
    await clearNotifications().catch(() => {});
  },
};

let freshInstall: Promise<void> | null = null;

/**
 * Some phones keep secure entries when an app is removed. The first start of a new installation deletes them, so that
 * nobody is signed in by a token from before. Every caller waits for the same run.
 */
export function ensureFreshInstallHandled(): Promise<void> {
  freshInstall ??= clearKeychainIfReinstalled().catch(() => {});
  return freshInstall;
}

async function clearKeychainIfReinstalled(): Promise<void> {
  if (await plainStore.get(INSTALLED)) return;

  // The secure store answers reliably only to an open app.
  await withTimeoutFallback({ promise: untilInFront(), ms: FOREGROUND_WAIT_MS, fallback: undefined });
  for (const key of [REFRESH_TOKEN, BIOMETRIC_ENABLED, APP_LOCK_ENABLED]) {
    await secureStore.remove(key).catch(() => {});
  }
  await plainStore.set(INSTALLED, '1');
}

void ensureFreshInstallHandled(); // starts with the app, before anything reads the token
