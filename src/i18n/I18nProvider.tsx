import { configureLocale } from '@ambrel/api-client';
import { detectLocale, isRTLLocale, t as translate, type Locale, type TextParams } from '@ambrel/domain';
import { createContext, useContext, useMemo, useState, type ReactNode } from 'react';

import { deviceLanguageTag } from '@/platform/deviceLocale';

export interface I18nContextValue {
  locale: Locale;
  /** The text of a key in the current language. */
  t: (key: string, params?: TextParams) => string;
  isRTL: boolean;
}

const I18nContext = createContext<I18nContextValue | null>(null);

export function I18nProvider({ children }: { children: ReactNode }) {
  const [locale] = useState(detectDeviceLocale);
  const value = useMemo(() => speaking(locale), [locale]);
  configureLocale(() => locale);

  return <I18nContext.Provider value={value}>{children}</I18nContext.Provider>;
}

/** The current language. Above the provider it is the device's. */
export function useI18nContext(): I18nContextValue {
  const context = useContext(I18nContext);
  const [fallback] = useState(() => (context ? null : speaking(detectDeviceLocale())));
  return context ?? fallback ?? speaking(detectDeviceLocale());
}

export const detectDeviceLocale = (): Locale => detectLocale(deviceLanguageTag());

function speaking(locale: Locale): I18nContextValue {
  return { locale, t: (key, params) => translate(locale, key, params), isRTL: isRTLLocale(locale) };
}
