/*
 * Checks the text lookup and the English catalog: what a key reads with and without its
 * parameters, which language a device's tag leads to, and whether the code and the catalog agree.
 * The last test reads the sources under src as plain text, by a relative path, so the tests have
 * to run from the folder that holds src.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';

import { detectLocale, getDictionary, localeDictionaries, SUPPORTED_LOCALES, t, type TextKey } from '@/texts';

const english = getDictionary('en');

test.each([
  ['smartLog.inQueue', { position: 2 }, 'In queue (position 2)...'],
  ['today.helloNamed', { name: '$& {' }, 'Hello, $& {'], // a nickname stays as it was typed
  ['today.helloNamed', {}, 'Hello, {{name}}'],
  ['constructor', undefined, 'constructor'],
])('%s with %j reads "%s"', (key, params, text) => {
  expect(t('en', key as TextKey, params)).toBe(text);
});

test('a language that we do not speak reads English', () => {
  expect(t('xx', 'common.save')).toBe('Save');
  expect('xx' in localeDictionaries).toBe(false);
  expect(Object.keys(localeDictionaries)).toEqual([...SUPPORTED_LOCALES]);
});

test.each([
  ['pt-PT', 'pt'],
  ['zh-Hant-TW', 'zh'],
  ['EN-us', 'en'],
  ['iw-IL', 'he'],
  ['fa-IR', 'en'],
  ['pt_BR', 'en'],
  [undefined, 'en'],
])('a device that speaks %s gets %s', (tag, locale) => {
  expect(detectLocale(tag)).toBe(locale);
});

// The translators work from this catalog: no key comes or goes by accident.
test('the English catalog is complete', () => {
  const families = new Set(Object.keys(english).map((key) => key.split('.')[0]));
  expect(families.size).toBe(62);
  expect(Object.keys(english)).toHaveLength(2094);
  // A text that is empty or has blanks at either end shows up in the failure together with its
  // key.
  expect(Object.entries(english).filter(([, text]) => text !== text.trim() || text === '')).toEqual([]);
});

test('every key in the code has a text, and is given exactly its placeholders', () => {
  // Matches calls with a literal key in single quotes and, if there are parameters, one object
  // literal without braces inside. A key put together at run time is not matched.
  const call = /\bt\(\s*'([\w.]+)'(?:,\s*\{([^{}]*)\})?,?\s*\)/g;
  const faults = sourceFiles('src').flatMap((file) =>
    [...readFileSync(file, 'utf8').matchAll(call)].flatMap(([, key = '', params = '']) => {
      // Takes out the innermost parentheses, or the commas in them would start new parameters:
      // "count: sum(a, b), name" becomes "count: sum, name" and gives count and name.
      const flat = params.replace(/\([^()]*\)/g, '');
      const given = flat.split(',').flatMap((param) => /^\s*(\w+)/.exec(param)?.[1] ?? []);
      const wanted = placeholders(english[key]).map((name) => name.replace(/[{}]/g, ''));
      return key in english && given.sort().join() === wanted.sort().join() ? [] : `${file}: ${key}`;
    }),
  );
  expect(faults).toEqual([]);
});

const placeholders = (text = '') => text.match(/\{+\w+\}+/g) ?? [];

function sourceFiles(folder: string): string[] {
  return readdirSync(folder, { withFileTypes: true }).flatMap((entry) => {
    const path = join(folder, entry.name);
    if (entry.isDirectory()) return sourceFiles(path);
    return /\.tsx?$/.test(path) && !path.includes('.test.') ? path : [];
  });
}
