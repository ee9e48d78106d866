/*
 * Checks for each supported locale that the chosen font files cover a sample name and exist on
 * disk.
 */
import { existsSync } from 'node:fs';

import { SUPPORTED_LOCALES, type Locale } from '@ambrel/domain';

import { fontFilesFor } from './fontFiles';

const NAMES: Record<Locale, string> = {
  en: 'Anna',
  ru: 'Анна',
  he: 'חנה',
  de: 'Änne Groß',
  fr: 'Zoé Œuvrard',
  es: 'Begoña',
  pt: 'Conceição',
  zh: '静怡',
  ar: 'ليلى',
  hi: 'प्रिया',
  ja: '美咲 さくら',
  ko: '서연',
  tr: 'Gülşen Iğdır',
  id: 'Dewi',
};

it.each(SUPPORTED_LOCALES)('has a font for every letter of her name: %s', (locale) => {
  const fonts = fontFilesFor(NAMES[locale], locale);
  // Spreading the name splits it by code point, which is what has() expects. A failure lists the
  // uncovered signs themselves.
  const unwritten = [...NAMES[locale]].filter((sign) => !fonts.some(({ has }) => has(sign.codePointAt(0)!)));
  expect(unwritten).toEqual([]);
  expect(fonts.filter(({ path }) => !existsSync(path))).toEqual([]);
});
