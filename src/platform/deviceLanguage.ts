import { getLocales } from 'expo-localization';

/** The language tag that the device lists first, such as "de-AT". */
export function deviceLanguageTag(): string | undefined {
  try {
    return getLocales()[0]?.languageTag;
  } catch {
    return undefined;
  }
}
