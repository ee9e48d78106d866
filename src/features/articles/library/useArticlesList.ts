/*
 * Holds the search, the tag and the category, and derives from them what the library shows. The
 * tag and the settled search go into the query. What it returns is split by category here, so a
 * change between categories alone needs no new request.
 */
import { couldNotLoad, useAllArticles, type Article } from '@ambrel/api-client';
import { useEffect, useMemo, useState } from 'react';

import { useI18nContext } from '@/i18n';
import { byCategory, tagsOf, type ArticleCategory, type CategoryCounts } from './articleCategories';

const TYPING_PAUSE_MS = 300;
/**
 * Counted after the pause: a single letter is not sent, and the list stays as it is without a
 * search.
 */
const MIN_SEARCH_LENGTH = 2;
const MAX_SEARCH_LENGTH = 200;

/**
 * One shared array for the time without data. A new [] on each render would defeat the memos
 * below.
 */
const NONE: Article[] = [];

/** The articles in her language, narrowed on the service by a tag and a search, and here by their category. */
export function useArticlesList() {
  const { locale } = useI18nContext();
  const [search, setSearch] = useState('');
  const [selectedTag, setTag] = useState<string | null>(null);
  const [selectedCategory, setCategory] = useState<ArticleCategory>('all');

  const sought = useDebouncedValue(search, TYPING_PAUSE_MS).slice(0, MAX_SEARCH_LENGTH);
  const found = useAllArticles({
    locale,
    tag: selectedTag ?? undefined,
    search: sought.length >= MIN_SEARCH_LENGTH ? sought : undefined,
  });
  const items = found.data?.items ?? NONE;
  const categories = useMemo(() => byCategory(items), [items]);
  const articles = categories[selectedCategory];

  // A chosen tag replaces the search, but going back to all tags leaves the search alone. Text
  // typed afterwards doesn't clear the tag, so the two can apply together.
  const setSelectedTag = (tag: string | null) => {
    setTag(tag);
    if (tag !== null) setSearch('');
  };
  // Starts afresh, because a tag of the old category may have no chip in the new one.
  const setSelectedCategory = (category: ArticleCategory) => {
    setCategory(category);
    setTag(null);
    setSearch('');
  };

  return {
    articles,
    isLoading: found.isLoading,
    hasFailed: couldNotLoad(found),
    refetch: () => void found.refetch(),
    search,
    setSearch,
    selectedTag,
    setSelectedTag,
    tags: useMemo(() => tagsOf(selectedCategory, articles), [selectedCategory, articles]),
    selectedCategory,
    setSelectedCategory,
    categoryCounts: countsOf(categories),
  };
}

/**
 * Counts what the query returned, so the numbers on the chips follow the tag and the search.
 */
const countsOf = (categories: Record<ArticleCategory, Article[]>) =>
  Object.fromEntries(
    Object.entries(categories).map(([name, { length }]) => [name, length]),
  ) as CategoryCounts;

/** The value once it has stopped to change for a moment. */
export function useDebouncedValue<Value>(value: Value, delay: number): Value {
  const [settled, setSettled] = useState(value);
  // Each change drops the timer of the one before. Two letters typed 100 ms apart with a delay of
  // 300 settle once, 400 ms after the first.
  useEffect(() => {
    const timer = setTimeout(() => setSettled(value), delay);
    return () => clearTimeout(timer);
  }, [value, delay]);
  return settled;
}
