/*
 * Builds the grid items for a trimester by joining the week range, the fetal sizes and the slugs
 * of the articles.
 */
import type { Article } from '@ambrel/api-client';
import { FETAL_SIZE_BY_WEEK } from '@ambrel/domain';

export type Trimester = 1 | 2 | 3;

/**
 * Both ends are included, so the first trimester has 13 - 1 + 1 = 13 weeks.
 */
const TRIMESTER_WEEKS: Record<Trimester, [first: number, last: number]> = {
  1: [1, 13],
  2: [14, 27],
  3: [28, 42],
};

export interface WeekGridItem {
  week: number;
  fruit: string;
  weightG: number;
  /** Of its article. */
  slug: string | undefined;
}

/**
 * "05" and "5" both give 5. A slug without a week gives NaN, which no week looks up.
 */
const weekOfSlug = (slug: string) => Number(/pregnancy-week-(\d+)/.exec(slug)?.[1]);

export function weeksOf(trimester: Trimester, articles: Pick<Article, 'slug'>[]): WeekGridItem[] {
  const slugs = new Map(articles.map(({ slug }) => [weekOfSlug(slug), slug]));
  const [first, last] = TRIMESTER_WEEKS[trimester];
  return Array.from({ length: last - first + 1 }, (_none, index) => {
    const week = first + index;
    const { fruit = '', weightG = 0 } = FETAL_SIZE_BY_WEEK[week] ?? {};
    return { week, fruit, weightG, slug: slugs.get(week) };
  });
}

export const formatWeight = (grams: number) =>
  grams >= 1000 ? `${(grams / 1000).toFixed(1)} kg` : `${grams} g`;
