/*
 * Gathers what the article screen needs: the article named by the route, its loading state, and
 * the save and share actions.
 */
import { couldNotLoad, useArticle, useSaveArticle, useUnsaveArticle } from '@ambrel/api-client';

import { useI18nContext } from '@/i18n';
import { WEB_ORIGIN } from '@/platform/buildSettings';
import { share } from '@/platform/share';
import { useRouteParams, useSaveEach } from '@/ui';

export function useArticleDetail() {
  const { slug = '' } = useRouteParams<'slug'>();
  const { locale } = useI18nContext();
  const asked = useArticle({ slug, locale });
  const article = asked.data;
  const { mutateAsync: mark } = useSaveArticle();
  const { mutateAsync: unmark } = useUnsaveArticle();
  const saveEach = useSaveEach();

  const toggleSave = () => {
    // Reads the saved flag of the latest render to choose the direction, and does nothing before
    // an article has arrived.
    if (article) void saveEach(() => (article.isSaved ? unmark : mark)(article.id));
  };
  // The link is built from the route's slug. A missing or empty title makes the link itself the
  // message.
  const shareArticle = () => {
    const url = `${WEB_ORIGIN}/blog/${encodeURIComponent(slug)}`;
    const title = article?.translation?.title;
    share({ title, message: title || url, url }).catch(() => {}); // she has changed her mind
  };

  // The empty object lets this run before there is an article; the fallback flag is then false.
  const { translation } = article ?? {};
  return {
    article,
    isLoading: asked.isLoading,
    hasFailed: couldNotLoad(asked),
    refetch: () => void asked.refetch(),
    toggleSave,
    share: shareArticle,
    /** The service had to answer in another language. English readers are used to that. */
    isFallback: !!translation && translation.locale !== locale && locale !== 'en',
  };
}
