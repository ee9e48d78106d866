import * as SecureStore from 'expo-secure-store';

/**
 * Texts by key, encrypted by the phone. Every operation can fail. `afterFirstUnlock` makes an entry readable as soon as
 * the phone has been unlocked once since it started, so that background work finds it.
 */
export const secureStore = {
  get: (key: string): Promise<string | null> => SecureStore.getItemAsync(key),
  set: (key: string, value: string, { afterFirstUnlock = false } = {}): Promise<void> =>
    SecureStore.setItemAsync(
      key,
      value,
      afterFirstUnlock ? { keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK } : {},
    ),
  remove: (key: string): Promise<void> => SecureStore.deleteItemAsync(key),
};
