/*
 * Asks for three articles and supplies the way to open one; until there is an answer the list is
 * empty, not undefined.
 */
import { useArticles } from '@ambrel/api-client';
import { useRouter } from 'expo-router';

export const ARTICLES_ASKED_FOR = 3;

export function useRelatedArticles() {
  const router = useRouter();
  const { data: page, isLoading } = useArticles({ limit: ARTICLES_ASKED_FOR });
  return {
    articles: page?.items ?? [],
    openArticle: (slug: string) => router.push({ pathname: '/(app)/article/[slug]', params: { slug } }),
    isLoading,
  };
}
