import { readFileSync } from 'node:fs';
import { dirname, join } from 'node:path';

import type { Locale } from '@ambrel/domain';

// One typeface for all her letters, in packages by script. Each comes in files of some letters, and a page takes those that
// it needs.

const LETTERS = ['noto-sans', 'noto-sans-arabic', 'noto-sans-hebrew'];
const CHARACTERS = { zh: 'noto-sans-sc', ja: 'noto-sans-jp', ko: 'noto-sans-kr' };

export interface FontFile {
  path: string;
  /** Where it is missing, the file holds every weight, and normal does for all. */
  boldPath?: string;
  has: (code: number) => boolean;
}

/** The files that a text is written with. What none of them knows, such as an emoji, stays away. */
export function fontFilesFor(text: string, locale: Locale): FontFile[] {
  // a character that the three languages share looks different in each
  const hers = Object.entries(CHARACTERS).sort(([a], [b]) => Number(b === locale) - Number(a === locale));
  const files = [...LETTERS.flatMap(letterFiles), ...hers.flatMap(([, name]) => characterFiles(name))];
  const codes = [...new Set(text)].map((sign) => sign.codePointAt(0)!);
  return [...new Set(codes.flatMap((code) => files.find(({ has }) => has(code)) ?? []))];
}

const letterFiles = (name: string): FontFile[] =>
  partsOf(`@fontsource/${name}`).map(({ part, has, folder }) => ({
    path: join(folder, `${name}-${part}-400-normal.woff`),
    boldPath: join(folder, `${name}-${part}-700-normal.woff`),
    has,
  }));

const characterFiles = (name: string): FontFile[] =>
  partsOf(`@fontsource-variable/${name}`).map(({ part, has, folder }) => ({
    path: join(folder, `${name}-${part}-wght-normal.woff2`),
    has,
  }));

/** A package lists its parts with their ranges of letters: `{ "cyrillic": "U+0301,U+0400-045F" }`. */
function partsOf(fontPackage: string) {
  const list = require.resolve(`${fontPackage}/unicode.json`);
  const ranges = JSON.parse(readFileSync(list, 'utf8')) as Record<string, string>;
  return Object.entries(ranges).map(([part, letters]) => {
    const spans = letters.split(',').map((range) =>
      range
        .slice(2)
        .split('-')
        .map((code) => parseInt(code, 16)),
    );
    return {
      part: part.replace(/[[\]]/g, ''),
      folder: join(dirname(list), 'files'),
      has: (code: number) => spans.some(([first, last = first]) => code >= first! && code <= last!),
    };
  });
}
