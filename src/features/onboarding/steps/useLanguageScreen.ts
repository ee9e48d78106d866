import { LOCALE_DISPLAY_NAMES, LOCALE_ENGLISH_NAMES, SUPPORTED_LOCALES } from '@ambrel/domain';
import { useState } from 'react';

import { useI18nContext } from '@/i18n';
import { useNextStep } from '../flow/useNextStep';

export function useLanguageScreen() {
  const { locale: selectedLocale, setLocale } = useI18nContext();
  const goOn = useNextStep();
  const [search, setSearch] = useState('');

  const sought = search.trim().toLowerCase();
  const locales = SUPPORTED_LOCALES.filter((locale) =>
    [LOCALE_DISPLAY_NAMES[locale], LOCALE_ENGLISH_NAMES[locale], locale].some((name) =>
      name.toLowerCase().includes(sought),
    ),
  );
  return {
    locales,
    selectedLocale,
    search,
    setSearch,
    clearSearch: () => setSearch(''),
    handleSelect: setLocale,
    handleContinue: () => goOn('/(onboarding)/gender'),
  };
}
