import type { Locale } from './locales';

const COLONS: Partial<Record<Locale, string>> = { fr: '\u00a0: ', ja: '：', zh: '：' };

/** What a value is, and the value, joined the way the language writes it. */
export const labelled = (locale: Locale, label: string, value: string | number): string =>
  `${label}${COLONS[locale] ?? ': '}${value}`;
