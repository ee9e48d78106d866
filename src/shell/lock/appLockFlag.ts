import { withTimeoutFallback } from '@ambrel/api-client';
import { create } from 'zustand';

import { authStorage } from '@/session';

const READ_LIMIT_MS = 3000;

/** Whether the app lock is on. Null while the phone hasn't said so. */
export const useAppLockFlag = create<{ isOn: boolean | null }>(() => ({ isOn: null }));

/** Asks the phone until it has answered once. */
export async function readAppLockFlag(): Promise<boolean | null> {
  const { isOn: known } = useAppLockFlag.getState();
  if (known !== null) return known;

  const isOn = await withTimeoutFallback<boolean | null>({
    promise: authStorage.isAppLockEnabled(),
    ms: READ_LIMIT_MS,
    fallback: null,
  });
  useAppLockFlag.setState({ isOn });
  return isOn;
}

export async function storeAppLockFlag(isOn: boolean): Promise<void> {
  await authStorage.setAppLockEnabled(isOn);
  useAppLockFlag.setState({ isOn });
}
