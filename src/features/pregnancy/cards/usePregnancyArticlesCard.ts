/*
 * Chains two queries: the pregnancy week first, then at most two articles tagged with it.
 */
import { useArticles, usePregnancyWeekInfo } from '@ambrel/api-client';
import { useRouter } from 'expo-router';

const ARTICLES_SHOWN = 2;

export function usePregnancyArticlesCard() {
  const router = useRouter();
  const weekInfo = usePregnancyWeekInfo();
  const currentWeek = weekInfo.data?.currentWeek ?? 0;
  const articles = useArticles(
    { tag: `pregnancy-week-${currentWeek}`, limit: ARTICLES_SHOWN },
    { enabled: currentWeek > 0 },
  );
  return {
    currentWeek,
    articles: articles.data?.items ?? [],
    openArticle: (slug: string) => router.push({ pathname: '/(app)/article/[slug]', params: { slug } }),
    isLoading: weekInfo.isLoading || articles.isLoading,
  };
}
