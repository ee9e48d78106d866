/*
 * Tells the reader that the article is shown in another language, and which languages it has.
 */
import { isSupportedLocale, LOCALE_DISPLAY_NAMES } from '@ambrel/domain';

import { useI18nContext } from '@/i18n';
import { Notice } from '@/ui';

const nameOf = (code: string) => (isSupportedLocale(code) ? LOCALE_DISPLAY_NAMES[code] : code.toUpperCase());

export function LocaleFallbackBanner({ availableLocales = [] }: { availableLocales?: string[] }) {
  const { t } = useI18nContext();
  const languages = `${t('articles.availableIn')} ${availableLocales.map(nameOf).join(', ')}`;
  // With one locale or none the second entry is false and gets filtered out, so no empty line
  // follows.
  const text = [t('articles.showingFallback'), availableLocales.length > 1 && languages];
  return <Notice tone="warning" icon="language-outline" text={text.filter(Boolean).join('\n')} />;
}
