/*
 * Checks the requests for reading, writing, translating and importing articles. The title,
 * description and content rules are shared by the shapes that carry an article's words. Numbers in
 * the reading query arrive as text and are converted before their range is checked.
 */
import { z } from 'zod';

import { ArticleSource, ArticleStatus } from '../enums/articles';
import { instant, text, wholeFromText } from './fields';

const locale = text({ min: 2, max: 10 });
const tags = z.array(text({ min: 1, max: 64 })).max(20);
const status = z.enum(ArticleStatus);
const authorName = text({ min: 1, max: 200 });

const words = {
  title: text({ min: 1, max: 500 }),
  description: text({ min: 1, max: 1000 }),
  content: text({ min: 1 }),
};

/**
 * Defaults fill in only for missing fields. A limit of '51' is refused, not cut to 50.
 */
export const articleQuerySchema = z.object({
  locale: locale.default('en'),
  tag: text({ max: 64 }).optional(),
  tags: z
    .union([text({ max: 500 }), z.array(text({ max: 64 }))])
    .transform(toTagList)
    .optional(),
  search: text({ min: 2, max: 200 }).optional(),
  pregnancyWeek: wholeFromText(1, 42).optional(),
  page: wholeFromText(1).default(1),
  limit: wholeFromText(1, 50).default(20),
});

/** A query names its tags one by one, or in a single text with commas between them. */
function toTagList(tags: string | string[]): string[] | undefined {
  // An empty text counts as no tag filter at all, whereas ',' ends up as an empty list.
  if (tags === '') return undefined;
  // 'sleep, ,food' becomes 'sleep' and 'food'. Tags sent one by one are not trimmed.
  const list = typeof tags === 'string' ? tags.split(',').map((tag) => tag.trim()) : tags;
  return list.filter((tag) => tag !== '');
}

/**
 * The slug takes single hyphens between its parts: 'week-12-tips' passes, 'week--12' and '-week'
 * do not.
 */
export const createArticleSchema = z.object({
  slug: text({ min: 1, max: 200 }).regex(/^[a-z0-9]+(?:-[a-z0-9]+)*$/, 'Must be lowercase kebab-case'),
  source: z.enum(ArticleSource),
  pubmedId: text({ max: 20 }).nullish(),
  authorName,
  imageUrl: z.url().nullish(),
  tags: tags.default([]),
  publishedAt: instant.nullish(),
  status: status.default(ArticleStatus.DRAFT),
  pregnancyWeek: wholeFromText(1, 42).nullish(),
  ...words,
});

/** Without the defaults of a new article: they would undo what the change does not name. */
export const updateArticleSchema = createArticleSchema
  .omit({ slug: true, source: true, pubmedId: true })
  .extend({ tags, status })
  .partial();

export const translateArticleSchema = z.object({ locale, ...words });

export const importPubmedSchema = z.object({
  pmid: text({ min: 1, max: 20 }),
  ...words,
  authorName,
  publishedAt: instant.optional(),
  tags: tags.optional(),
});
