import { isSupportedLocale, type Locale } from '@ambrel/domain';

import { plainStore } from '@/platform/plainStore';

const KEY = '@ambrel/locale';

let lastRead: Locale | null = null;

/** The language chosen on this device, or null when there is none that we speak. Rejects when the device doesn't say. */
export async function readStoredLocale(): Promise<Locale | null> {
  const stored = await plainStore.get(KEY);
  lastRead = isSupportedLocale(stored) ? stored : null;
  return lastRead;
}

/** The same without waiting. The app asks for it as soon as its code runs, so that the first frame speaks her language. */
export const lastReadLocale = (): Locale | null => lastRead;

/** False when it could not be stored. */
export async function storeLocale(locale: Locale): Promise<boolean> {
  try {
    await plainStore.set(KEY, locale);
    return true;
  } catch {
    return false;
  }
}
