/*
 * Builds one library from the lists of writings and answers questions about it: filtered, saved or
 * by slug. A writing holds its texts by language; toArticle picks one and adds what depends on the
 * call, such as the picture's address and whether this user has saved it. The library itself is
 * fixed when the module loads, and only the saved marks are stored per user.
 */
import type { Article, ArticlePage } from '@ambrel/api-client';
import type { articleQuerySchema } from '@ambrel/domain';
import type { z } from 'zod';

import { own, type Call } from '../http';
import { table } from '../store';
import { HEALTH } from './library/health';
import { LIVING } from './library/living';
import { PHASES } from './library/phases';
import { PREGNANCY_WEEKS } from './library/pregnancyWeeks';
import { citation, type Text, type Writing } from './library/writing';

const DISCLAIMER =
  '> For information only. It does not replace the advice of a doctor or midwife who knows you.';

/** The newest first. The weeks of pregnancy close the list, from the first to the last. */
export const LIBRARY: Writing[] = [
  ...[...PHASES, ...HEALTH, ...LIVING].sort((a, b) => b.publishedOn.localeCompare(a.publishedOn)),
  ...PREGNANCY_WEEKS,
];

/** What she has saved, by the article's id. */
export const savedArticles = table<{ savedAt: string }>('saved-articles');

type Question = z.output<typeof articleQuerySchema>;

export function findArticles(
  call: Call,
  { locale, tag, tags, search, pregnancyWeek, page, limit }: Question,
) {
  // The tag and the week must both match when both are given. Week 12 becomes the tag
  // "pregnancy-week-12"; a missing tag or week is not a string and drops out.
  const wanted = [tag, pregnancyWeek && `pregnancy-week-${pregnancyWeek}`].filter(
    (name) => typeof name === 'string',
  );
  // Unlike the wanted names, one hit among tags is enough. The search looks at the text that this
  // reader would be shown, so a German word finds nothing in a writing that falls back to English.
  const found = LIBRARY.filter(
    (writing) =>
      wanted.every((name) => writing.tags.includes(name)) &&
      (!tags || tags.some((name) => writing.tags.includes(name))) &&
      (!search || mentions(textIn(writing, locale)[1], search)),
  );
  return pageOf(
    found.map((writing) => toArticle(call, writing, locale)),
    page,
    limit,
  );
}

export function savedBy(call: Call, { locale, page, limit }: Question): ArticlePage {
  const saved = own(call, savedArticles);
  // An empty string stands for "not saved". The filter below relies on its being falsy, and the
  // sort on ISO times comparing in order of time.
  const savedAt = (writing: Writing) => saved.get(articleId(writing.slug))?.savedAt ?? '';
  // filter returns a new array, so sorting it leaves LIBRARY in its own order. Saved ids that have
  // no writing in the library don't show up.
  const found = LIBRARY.filter(savedAt).sort((a, b) => savedAt(b).localeCompare(savedAt(a)));
  return pageOf(
    found.map((writing) => toArticle(call, writing, locale)),
    page,
    limit,
  );
}

export function articleBySlug(call: Call, slug: string, locale: string): Article | undefined {
  const writing = LIBRARY.find((candidate) => candidate.slug === slug);
  return writing && toArticle(call, writing, locale);
}

/**
 * Compares ids, not slugs: "article-food-and-iron" is an article, "food-and-iron" is not.
 */
export const isArticle = (id: string): boolean => LIBRARY.some((writing) => articleId(writing.slug) === id);

/**
 * Saved marks are stored under this id. Changing the prefix or a published slug cuts existing
 * marks off from their article.
 */
export const articleId = (slug: string): string => `article-${slug}`;

function toArticle(call: Call, writing: Writing, wanted: string): Article {
  // The locale here is the one found, which may differ from the one wanted; the answer carries it,
  // so the app can tell that it got the English text.
  const [locale, text] = textIn(writing, wanted);
  return {
    id: articleId(writing.slug),
    slug: writing.slug,
    imageUrl:
      writing.hasPicture === false
        ? null
        : new URL(`/ambrel-avatars/articles/${writing.slug}.png`, call.req.url).href,
    tags: writing.tags,
    isSaved: own(call, savedArticles).get(articleId(writing.slug)) !== undefined,
    publishedAt: `${writing.publishedOn}T08:00:00.000Z`,
    authorName: 'The Ambrel team',
    availableLocales: Object.keys(writing.texts),
    translation: { ...text, locale, content: `${DISCLAIMER}\n\n${text.content}` },
    citations: writing.sources.map(citation),
    sources: [],
  };
}

/** In the language asked for, or else in English. */
function textIn({ texts }: Writing, locale: string): [locale: string, text: Text] {
  // hasOwn keeps inherited names out: a locale of "constructor" would otherwise yield a function
  // in place of a text.
  const text = Object.hasOwn(texts, locale) ? texts[locale] : undefined;
  return text ? [locale, text] : ['en', texts.en];
}

function mentions({ title, description, content }: Text, search: string): boolean {
  // Upper and lower case don't matter, and the search is one piece of text, not separate words. A
  // search of nothing but spaces is trimmed to an empty string and matches every writing.
  return `${title}\n${description}\n${content}`.toLowerCase().includes(search.trim().toLowerCase());
}

function pageOf(found: Article[], page: number, limit: number): ArticlePage {
  // Pages count from 1. With 25 found and a limit of 10, page 2 holds items 10 to 19 and hasMore
  // is true since 25 > 20; page 3 holds the last five, and 25 > 30 is false.
  return { items: found.slice((page - 1) * limit, page * limit), hasMore: found.length > page * limit };
}
