import { getDictionary, isRTLLocale, SUPPORTED_LOCALES, type Locale } from '@/texts';
import sameAsEnglish from './sameAsEnglish.json';

const english = getDictionary('en');
const keys = Object.keys(english);

/** Texts that read the same in every language: names, codes, units and frames for other texts. */
const SAME_EVERYWHERE = /^(Ambrel|\{\{\w+\}\}|[^A-Za-z]*(\{\{\w+\}\}[^A-Za-z]*)+)$/;

/** Words that a language shares with English or has taken from it, by key. */
const SAME_AS_ENGLISH: Partial<Record<Locale, string[]>> = sameAsEnglish;

const MARKS = /[✓✗🎉👶→←•±·%\n]|<\/?strong>/gu;
const LATIN_NAMES = /Ambrel|Google|Apple|Telegram|Health Connect/g;
const PLACEHOLDERS = /\{+\w+\}+/g;

/** An arrow points the way that is read. */
const pointed = (text: string, locale: Locale) => (isRTLLocale(locale) ? text.replaceAll('→', '←') : text);
const found = (text = '', pattern: RegExp) => [...new Set(text.match(pattern) ?? [])].sort().join(' ');
const count = (text = '', mark: string) => text.split(mark).length - 1;

/** What a translated text must take over from the English one, and what it must not contain. */
const RULES: Record<string, (text: string, original: string, locale: Locale, key: string) => boolean> = {
  'keeps the placeholders': (text, original) =>
    (text.match(PLACEHOLDERS) ?? []).sort().join() === (original.match(PLACEHOLDERS) ?? []).sort().join() &&
    !/[{}]/.test(text.replace(PLACEHOLDERS, '')),
  'keeps symbols and markup': (text, original, locale) =>
    found(text, MARKS) === found(pointed(original, locale), MARKS),
  'keeps the line breaks': (text, original) => count(text, '\n') === count(original, '\n'),
  'keeps names in Latin letters': (text, original) =>
    found(original, LATIN_NAMES)
      .split(' ')
      .every((name) => text.includes(name)),
  'has no stray blanks': (text) => text !== '' && text === text.trim() && !/ {2}|\t/.test(text),
  'is translated': (text, original, locale, key) =>
    locale === 'en' ||
    text !== original ||
    SAME_EVERYWHERE.test(original) ||
    !!SAME_AS_ENGLISH[locale]?.includes(key),
};

test.each(SUPPORTED_LOCALES)('the texts of %s are whole', (locale) => {
  const catalog = getDictionary(locale);
  expect(Object.keys(catalog)).toEqual(keys); // in the same order, so that two languages can be read side by side

  const faults = keys.flatMap((key) =>
    Object.entries(RULES)
      .filter(([, isKept]) => !isKept(catalog[key]!, english[key]!, locale, key))
      .map(([rule]) => `${key} ${rule}: ${catalog[key]}`),
  );
  expect(faults).toEqual([]);
});
