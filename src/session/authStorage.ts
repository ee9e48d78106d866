import { addBreadcrumb, BreadcrumbCategory, type User } from '@ambrel/api-client';

import { currentAppState, onAppStateChange } from '@/platform/appState';
import { clearNotifications } from '@/platform/notifications';
import { plainStore } from '@/platform/plainStore';
import { secureStore } from '@/platform/secureStore';
import { clearWidgetData } from '@/platform/widget/widgetData';

const REFRESH_TOKEN = 'ambrel_refresh_token';
const BIOMETRIC_ENABLED = 'ambrel_biometric_enabled';
const APP_LOCK_ENABLED = 'ambrel_app_lock_enabled';
const CACHED_USER = 'ambrel_cached_user';
const INSTALLED = 'ambrel_installed';
const HEALTH_LAST_SYNC = 'health_last_sync_at';

const READ_RETRY_WAITS_MS = [300, 700];
const WRITE_RETRY_WAIT_MS = 300;
const FOREGROUND_WAIT_MS = 10_000;

export interface RefreshTokenRead {
  token: string | null;
  /** The store didn't answer. That is not the same as holding no token. */
  readFailed: boolean;
}

/** What must outlive a restart: the refresh token, the lock flags and the last known user. */
export const authStorage = {
  async getRefreshToken(): Promise<RefreshTokenRead> {
    for (const wait of [0, ...READ_RETRY_WAITS_MS]) {
      if (wait) await pause(wait);
      try {
        return { token: await secureStore.get(REFRESH_TOKEN), readFailed: false };
      } catch {
        // phones refuse their secure store for a moment after a start
      }
    }
    warn('refresh token read failed after retries', { attempts: READ_RETRY_WAITS_MS.length + 1 });
    return { token: null, readFailed: true };
  },

  /** False when the token could not be stored. */
  async setRefreshToken(token: string): Promise<boolean> {
    const write = () => secureStore.set(REFRESH_TOKEN, token, { afterFirstUnlock: true });
    try {
      await write().catch(() => pause(WRITE_RETRY_WAIT_MS).then(write));
      return true;
    } catch {
      warn('refresh token write failed after retry', { key: REFRESH_TOKEN });
      return false;
    }
  },

  /** For a sign-in, which must not go on without its token. */
  async persistLoginRefreshToken(token: string): Promise<void> {
    await authStorage.clearAccountTraces(); // a session that was locked out by its owner's finger has left them
    if (!(await authStorage.setRefreshToken(token))) {
      throw new Error('Refresh token could not be saved to secure storage');
    }
  },

  async removeRefreshToken(): Promise<void> {
    try {
      await secureStore.remove(REFRESH_TOKEN);
    } catch {
      warn('refresh token delete failed', { key: REFRESH_TOKEN });
    }
  },

  isBiometricEnabled: () => readFlag(BIOMETRIC_ENABLED),
  setBiometricEnabled: (isOn: boolean) => secureStore.set(BIOMETRIC_ENABLED, String(isOn)),
  isAppLockEnabled: () => readFlag(APP_LOCK_ENABLED),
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

  /**
   * What the next account on this device must not find. The language and the look belong to the device and stay, and so
   * does a log draft: it knows its owner.
   */
  async clearAccountTraces(): Promise<void> {
    await authStorage.clearCachedUserProfile();
    await clearWidgetData();
    await clearNotifications().catch(() => {});
    await plainStore.remove(HEALTH_LAST_SYNC).catch(() => {});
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

  await waitForActiveAppState();
  for (const key of [REFRESH_TOKEN, BIOMETRIC_ENABLED, APP_LOCK_ENABLED]) {
    await secureStore.remove(key).catch(() => {});
  }
  await plainStore.set(INSTALLED, '1');
}

/** The secure store answers reliably only in the foreground. */
function waitForActiveAppState(): Promise<void> {
  if (currentAppState() === 'active') return Promise.resolve();

  return new Promise((resolve) => {
    const finish = () => {
      clearTimeout(timer);
      unsubscribe();
      resolve();
    };
    const timer = setTimeout(finish, FOREGROUND_WAIT_MS);
    const unsubscribe = onAppStateChange((state) => {
      if (state === 'active') finish();
    });
  });
}

async function readFlag(key: string): Promise<boolean> {
  try {
    return (await secureStore.get(key)) === 'true';
  } catch {
    warn('SecureStore read failed', { key });
    return false;
  }
}

function warn(message: string, data: Record<string, unknown>): void {
  addBreadcrumb({ category: BreadcrumbCategory.SECURE_STORE, message, level: 'warning', data });
}

const pause = (ms: number) => new Promise<void>((resolve) => setTimeout(resolve, ms));

void ensureFreshInstallHandled(); // starts with the app, before anything reads the token
