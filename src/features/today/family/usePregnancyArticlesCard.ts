/*
 * Fetches up to two articles tagged with her current week of pregnancy and opens one by its slug.
 * Week 0 stands for an unknown week and holds the request back.
 */
import { useArticles, usePregnancyWeekInfo } from '@ambrel/api-client';
import { useRouter } from 'expo-router';

const ARTICLES_SHOWN = 2;

export function usePregnancyArticlesCard() {
  const router = useRouter();
  const currentWeek = usePregnancyWeekInfo().data?.currentWeek ?? 0;
  const { data: page, isLoading } = useArticles(
    { tag: `pregnancy-week-${currentWeek}`, limit: ARTICLES_SHOWN },
    { enabled: currentWeek > 0 },
  );
  return {
    currentWeek,
    articles: page?.items ?? [],
    openArticle: (slug: string) => router.push({ pathname: '/(app)/article/[slug]', params: { slug } }),
    isLoading,
  };
}
