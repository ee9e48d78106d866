import english from './catalogs/en.json';

/** One language's texts: a flat map from a dot path such as "common.save" to the text. */
export type TranslationCatalog = Readonly<Record<string, string>>;
export type TextParams = Record<string, string | number>;

export function getDictionary(_locale: string): TranslationCatalog {
  return english;
}

/** The text of a key in a language, else in English, else the key itself, with its placeholders filled. */
export function t(locale: string, key: string, params?: TextParams): string {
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
