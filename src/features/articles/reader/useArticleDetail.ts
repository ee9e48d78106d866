import { useArticle, useSaveArticle, useUnsaveArticle } from '@ambrel/api-client';
import { useLocalSearchParams } from 'expo-router';

import { useI18nContext } from '@/i18n';
import { WEB_ORIGIN } from '@/platform/buildSettings';
import { share } from '@/platform/share';

export function useArticleDetail() {
  const { slug = '' } = useLocalSearchParams<{ slug: string }>();
  const { locale } = useI18nContext();
  const { data: article, isLoading } = useArticle({ slug, locale });
  const { mutate: save } = useSaveArticle();
  const { mutate: unsave } = useUnsaveArticle();

  const toggleSave = () => {
    if (article) (article.isSaved ? unsave : save)(article.id);
  };
  const shareArticle = () => {
    const url = `${WEB_ORIGIN}/blog/${encodeURIComponent(slug)}`;
    const title = article?.translation?.title;
    share({ title, message: title || url, url }).catch(() => {}); // she has changed her mind
  };

  const { translation } = article ?? {};
  return {
    article,
    isLoading,
    toggleSave,
    share: shareArticle,
    /** The service had to answer in another language. English readers are used to that. */
    isFallback: !!translation && translation.locale !== locale && locale !== 'en',
  };
}
