import { requestLocale } from '@ambrel/api-client';
import { isSupportedLocale, type Locale } from '@ambrel/domain';

import { detectDeviceLocale } from './I18nProvider';
import { readStoredLocale } from './storedLocale';

/** The language for a text that no component shows. Without a screen it is the one that the phone remembers. */
export async function currentLocale(): Promise<Locale> {
  const shown = requestLocale();
  if (isSupportedLocale(shown)) return shown;
  return (await readStoredLocale().catch(() => null)) ?? detectDeviceLocale();
}
