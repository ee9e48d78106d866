/**
 * Holds the languages the app speaks and finds the one that suits a device's tag. The Locale type
 * is derived from this list, so a language added here doesn't compile until each full table below
 * has its entry. Tags are cut to their lowercase first part before they are compared.
 */
export const SUPPORTED_LOCALES = [
  'en', 'ru', 'he', 'de', 'fr', 'es', 'pt', 'zh', 'ar', 'hi', 'ja', 'ko', 'tr', 'id',
] as const; // prettier-ignore
export type Locale = (typeof SUPPORTED_LOCALES)[number];

export const DEFAULT_LOCALE: Locale = 'en';

export const LOCALE_DISPLAY_NAMES: Record<Locale, string> = {
  en: 'English',
  ru: 'Русский',
  he: 'עברית',
  de: 'Deutsch',
  fr: 'Français',
  es: 'Español',
  pt: 'Português',
  zh: '中文',
  ar: 'العربية',
  hi: 'हिन्दी',
  ja: '日本語',
  ko: '한국어',
  tr: 'Türkçe',
  id: 'Bahasa Indonesia',
};

export const LOCALE_ENGLISH_NAMES: Record<Locale, string> = {
  en: 'English',
  ru: 'Russian',
  he: 'Hebrew',
  de: 'German',
  fr: 'French',
  es: 'Spanish',
  pt: 'Portuguese',
  zh: 'Chinese',
  ar: 'Arabic',
  hi: 'Hindi',
  ja: 'Japanese',
  ko: 'Korean',
  tr: 'Turkish',
  id: 'Indonesian',
};

export const LOCALE_FLAGS: Record<Locale, string> = {
  en: '🇬🇧',
  ru: '🇷🇺',
  he: '🇮🇱',
  de: '🇩🇪',
  fr: '🇫🇷',
  es: '🇪🇸',
  pt: '🇧🇷',
  zh: '🇨🇳',
  ar: '🇸🇦',
  hi: '🇮🇳',
  ja: '🇯🇵',
  ko: '🇰🇷',
  tr: '🇹🇷',
  id: '🇮🇩',
};

/**
 * Compares the code exactly: "en" passes, "en-GB" and "EN" don't. A whole tag goes through
 * detectLocale first.
 */
export function isSupportedLocale(code: unknown): code is Locale {
  return (SUPPORTED_LOCALES as readonly unknown[]).includes(code);
}

/** The UI language for a device's language tag: en-GB gives en, pt-PT gives pt, a language we don't speak gives en. */
export function detectLocale(tag?: string | null): Locale {
  const language = primaryLanguage(tag ?? '');
  const code = language === 'iw' ? 'he' : language; // older Androids still report Hebrew by its former code
  return isSupportedLocale(code) ? code : DEFAULT_LOCALE;
}

/**
 * Takes a full tag and doesn't ask whether the app speaks the language: "fa-IR" gives true.
 */
export function isRTLLocale(tag: string): boolean {
  return ['ar', 'he', 'fa', 'ur'].includes(primaryLanguage(tag));
}

/**
 * "zh-Hant-TW" gives "zh", and a tag without a hyphen is only lowercased.
 */
function primaryLanguage(tag: string): string {
  return (tag.split('-')[0] ?? '').toLowerCase();
}
