import { queryOptions, useQuery } from '@tanstack/react-query';

import { useChange } from '../changes';
import { apiClient } from '../client';
import { path } from '../path';
import { StaleTimes } from '../queryCache';
import { ARTICLES_KEY, SAVED_ARTICLES_KEY } from '../queryKeys';
import { read } from '../read';
import { flag, list, needed, number, optional, or, record, text } from '../records';

export interface ArticleTranslation {
  /** The language that the text is in. Not the requested one when the article lacks that. */
  locale: string;
  title: string;
  description: string;
  /** Markdown. Lines that begin with ">" at its top are the medical disclaimer. */
  content: string;
}

export interface ArticleCitation {
  id: string;
  title: string;
  url?: string;
  pubmedId?: string;
  doi?: string;
  authors?: string;
  publication?: string;
  year?: number;
}

export interface Article {
  id: string;
  /** Its address in the app and on the web. Pregnancy weeks have "pregnancy-week-24". */
  slug: string;
  imageUrl: string | null;
  tags: string[];
  isSaved: boolean;
  publishedAt: string | null;
  authorName: string | null;
  availableLocales: string[];
  translation: ArticleTranslation | null;
  /** Shown in place of `sources` when there are any. */
  citations: ArticleCitation[];
  /** The older form: free text with an address in it. */
  sources: string[];
}

const asArticle = record<Article>({
  id: needed(text),
  slug: needed(text),
  imageUrl: text,
  tags: list(text),
  isSaved: flag,
  publishedAt: text,
  authorName: text,
  availableLocales: list(text),
  translation: record<ArticleTranslation>({
    locale: or(text, 'en'),
    title: or(text, ''),
    description: or(text, ''),
    content: or(text, ''),
  }),
  citations: list(
    record<ArticleCitation>({
      id: needed(text),
      title: or(text, ''),
      url: optional(text),
      pubmedId: optional(text),
      doi: optional(text),
      authors: optional(text),
      publication: optional(text),
      year: optional(number),
    }),
  ),
  sources: list(text),
});

export interface ArticlePage {
  items: Article[];
  hasMore: boolean;
}

const asArticlePage = or(record<ArticlePage>({ items: list(asArticle), hasMore: flag }), {
  items: [],
  hasMore: false,
});

export interface ArticleQuestion {
  /** Without it the service answers in the app's language. */
  locale?: string;
  tag?: string;
  search?: string;
  page?: number;
  limit?: number;
}

export function useArticles({ locale, tag, search, page, limit }: ArticleQuestion, { enabled = true } = {}) {
  const question = { locale, tag, search, page, limit };
  return useQuery({
    queryKey: [...ARTICLES_KEY, question],
    queryFn: () => read('/articles', asArticlePage, question),
    staleTime: StaleTimes.SEMI_STATIC,
    enabled,
  });
}

const MAX_PAGE_SIZE = 50;

/**
 * The whole library, or all of it that a tag and a search leave. The service answers it in pages: the first one shows while the
 * others follow, with `hasMore`.
 */
export const useAllArticles = (question: Pick<ArticleQuestion, 'locale' | 'tag' | 'search'>) =>
  useQuery({
    queryKey: [...ARTICLES_KEY, { ...question, limit: 'all' }],
    queryFn: async ({ client, queryKey }): Promise<ArticlePage> => {
      const items: Article[] = [];
      const show = (soFar: ArticlePage) =>
        client.setQueryData<ArticlePage>(
          queryKey,
          (shown) => (shown && shown.items.length >= soFar.items.length ? undefined : soFar),
          { updatedAt: 0 }, // the rest is still to be fetched, should this one end here
        );
      for (let page = 1; ; page += 1) {
        const answer = await read('/articles', asArticlePage, { ...question, page, limit: MAX_PAGE_SIZE });
        items.push(...answer.items);
        if (!answer.hasMore || answer.items.length === 0) return { items, hasMore: false };
        show({ items: [...items], hasMore: true });
      }
    },
    staleTime: StaleTimes.SEMI_STATIC,
  });

const articleQuery = (slug: string, locale?: string) =>
  queryOptions({
    queryKey: [...ARTICLES_KEY, slug, { locale }],
    queryFn: () => read(path`/articles/${slug}`, needed(asArticle), { locale }),
    staleTime: StaleTimes.SEMI_STATIC,
  });

export const useArticle = ({ slug, locale }: { slug: string; locale?: string }) =>
  useQuery({ ...articleQuery(slug, locale), enabled: slug !== '' });

export function useSavedArticles({ locale, page, limit }: Omit<ArticleQuestion, 'tag' | 'search'> = {}) {
  const question = { locale, page, limit };
  return useQuery({
    queryKey: [...SAVED_ARTICLES_KEY, question],
    queryFn: () => read('/articles/saved', asArticlePage, question),
  });
}

/** Saves the article with the given id for later. */
export const useSaveArticle = () => useMarkArticle(true);
export const useUnsaveArticle = () => useMarkArticle(false);

/** What is on screen changes at once, so that the next press of the same button does the opposite. */
const useMarkArticle = (isSaved: boolean) =>
  useChange(
    'savedArticle',
    async (id: string) =>
      void (await apiClient.request({
        method: isSaved ? 'POST' : 'DELETE',
        url: path`/articles/${id}/save`,
      })),
    {
      preview: (cache, id, isWanted) =>
        cache.setQueriesData<Article | ArticlePage | null>({ queryKey: ARTICLES_KEY }, (entry) =>
          entry ? marked(entry, id, isWanted === isSaved) : undefined,
        ),
    },
  );

/** A cached page or article with the new mark, or nothing when it doesn't hold the article. */
function marked<Entry extends Article | ArticlePage>(entry: Entry, id: string, isSaved: boolean) {
  if (!('items' in entry)) return entry.id === id ? { ...entry, isSaved } : undefined;
  if (!entry.items.some((article) => article.id === id)) return undefined;
  const items = entry.items.map((article) => (article.id === id ? { ...article, isSaved } : article));
  return { ...entry, items };
}
