import AsyncStorage from '@react-native-async-storage/async-storage';

/**
 * Everything that is kept in the clear has its line here, with how long it stays: with the phone, whoever uses it; until
 * the session ends; or until she herself leaves, so that a session that ran out takes nothing that she wrote.
 */
const ENTRIES = {
  '@ambrel/locale': 'phone',
  '@ambrel/theme-prefs': 'phone',
  '@ambrel/feature-discovery-dismissed': 'phone',
  '@ambrel/trends-chart-visibility': 'phone',
  ambrel_installed: 'phone',
  health_account: 'phone',
  update_dismissed_at: 'phone',
  ambrel_cached_user: 'session',
  ambrel_widget_data: 'session',
  'calendar:lastPartnerId': 'session',
  'trends:lastPartnerId': 'session',
  health_last_sync_at: 'session',
  handled_presses: 'session',
  last_time: 'session',
  picture_place: 'session',
  push_device: 'session',
  'ambrel:log-draft': 'account',
} as const;

type Entry = keyof typeof ENTRIES;
export type PlainKey = Entry | `enumTranslations:${string}`;

const KEYS = Object.keys(ENTRIES) as Entry[];

/** Texts by key, kept on the device in the clear. Secrets belong in the secure store. */
export const plainStore = {
  get: (key: PlainKey): Promise<string | null> => AsyncStorage.getItem(key),
  set: (key: PlainKey, value: string): Promise<void> => AsyncStorage.setItem(key, value),
  remove: (key: PlainKey): Promise<void> => AsyncStorage.removeItem(key),

  /** Removes all that ends with the session, or with her leaving. */
  async removeAllOf(ending: 'session' | 'account'): Promise<void> {
    await AsyncStorage.multiRemove(KEYS.filter((key) => ENTRIES[key] === ending));
  },
};
