import english from './catalogs/en.json';
import { isSupportedLocale, SUPPORTED_LOCALES, type Locale } from './locales';

/** One language's texts: a flat map from a dot path such as "common.save" to the text. */
export type TranslationCatalog = Readonly<Record<string, string>>;
/** The keys of the texts. A misspelt one doesn't compile. */
export type TextKey = keyof typeof english;
/** The enum values that have a label, as "phase.LUTEAL". */
export type EnumKey = TextKey extends infer Key ? (Key extends `enum.${infer Value}` ? Value : never) : never;
export type TextParams = Record<string, string | number>;

/** Each is loaded when the first text of its language is needed, so that a start evaluates English and hers alone. */
const loaders: Record<Locale, () => TranslationCatalog> = {
  en: () => english,
  ru: () => require('./catalogs/ru.json'),
  he: () => require('./catalogs/he.json'),
  de: () => require('./catalogs/de.json'),
  fr: () => require('./catalogs/fr.json'),
  es: () => require('./catalogs/es.json'),
  pt: () => require('./catalogs/pt.json'),
  zh: () => require('./catalogs/zh.json'),
  ar: () => require('./catalogs/ar.json'),
  hi: () => require('./catalogs/hi.json'),
  ja: () => require('./catalogs/ja.json'),
  ko: () => require('./catalogs/ko.json'),
  tr: () => require('./catalogs/tr.json'),
  id: () => require('./catalogs/id.json'),
};

const catalogs = new Map<Locale, TranslationCatalog>();

export function getDictionary(locale: string): TranslationCatalog {
  if (!isSupportedLocale(locale)) return english;

  const catalog = catalogs.get(locale) ?? loaders[locale]();
  catalogs.set(locale, catalog);
  return catalog;
}

/** Every language's catalog by its code, each loaded when it is first read. */
export const localeDictionaries: Readonly<Record<Locale, TranslationCatalog>> = Object.defineProperties(
  Object.create(null),
  Object.fromEntries(
    SUPPORTED_LOCALES.map((locale) => [locale, { get: () => getDictionary(locale), enumerable: true }]),
  ),
);

/**
 * The key of a text, put together from data of ours. For tables that are built as the app loads: a missing text is found
 * by the first test. Elsewhere a template of a union does, and the compiler checks it: `log.swelling.${swelling}`.
 */
export function textKey(key: string): TextKey {
  if (!Object.hasOwn(english, key)) throw new Error(`There is no text "${key}"`);
  return key as TextKey;
}

/** The text of a key in a language, else in English, else the key itself, with its placeholders filled. */
export function t(locale: string, key: TextKey, params?: TextParams): string {
  const text = own(getDictionary(locale), key) ?? own(english, key) ?? key;
  return params ? fill(text, params) : text;
}

/** Own keys only: "constructor" names no text. */
function own(catalog: TranslationCatalog, key: string): string | undefined {
  return Object.hasOwn(catalog, key) ? catalog[key] : undefined;
}

function fill(text: string, params: TextParams): string {
  return Object.entries(params).reduce(
    // split and join insert a nickname like "$&" as it was typed, which replace() would not
    (filled, [name, value]) =>
      filled.split(`{{${name}}}`).join(String(value)).split(`{${name}}`).join(String(value)),
    text,
  );
}
