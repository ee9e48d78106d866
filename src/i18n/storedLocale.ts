import { isSupportedLocale, type Locale } from '@ambrel/domain';

import { plainStore } from '@/platform/plainStore';

const KEY = '@ambrel/locale';

/** The language chosen on this device, or null when there is none that we speak. */
export async function readStoredLocale(): Promise<Locale | null> {
  const stored = await plainStore.get(KEY).catch(() => null);
  return isSupportedLocale(stored) ? stored : null;
}

/** False when it could not be stored. */
export async function storeLocale(locale: Locale): Promise<boolean> {
  try {
    await plainStore.set(KEY, locale);
    return true;
  } catch {
    return false;
  }
}
