import { apiClient } from '@ambrel/api-client';
import type { EnumKey, Locale } from '@ambrel/domain';
import { createContext, useContext, useEffect, useMemo, useState, type ReactNode } from 'react';

import { plainStore, type PlainKey } from '@/platform/plainStore';
import { useAuthStore } from '@/session';
import { useI18nContext } from './I18nProvider';

type Labels = Record<string, string>;

interface LabelSet {
  /** The service's number for this state of the labels; 0 when we have none. */
  version: number;
  data: Labels;
}

interface LabelAnswer {
  updated?: boolean;
  translations?: Labels;
  version?: number;
}

interface EnumTranslationContextValue {
  /** The label of an enum value: `te('phase.LUTEAL')`. */
  te: (key: EnumKey) => string;
}

const EnumTranslationContext = createContext<EnumTranslationContextValue>({ te: (key) => key });

export const useEnumTranslation = () => useContext(EnumTranslationContext);

/** Labels of enum values. The service can change them without a new version of the app; the catalog stands in. */
export function EnumTranslationProvider({ children }: { children: ReactNode }) {
  const { locale, t } = useI18nContext();
  const [loaded, setLoaded] = useState<{ locale: Locale; labels: Labels } | null>(null);
  const isSignedIn = useAuthStore((state) => state.isAuthenticated);

  useEffect(() => {
    if (!isSignedIn) return; // nothing before the sign-in has such a label
    let isCurrent = true;
    void loadLabels(locale, (labels) => {
      if (isCurrent) setLoaded({ locale, labels });
    });
    return () => {
      isCurrent = false;
    };
  }, [locale, isSignedIn]);

  const value = useMemo(() => {
    const labels = loaded?.locale === locale ? loaded.labels : {}; // never those of the language before
    return { te: (key: EnumKey) => (Object.hasOwn(labels, key) && labels[key]) || t(`enum.${key}`) };
  }, [loaded, locale, t]);

  return <EnumTranslationContext.Provider value={value}>{children}</EnumTranslationContext.Provider>;
}

/** Shows the labels that the device has, then those that the service has changed since. */
async function loadLabels(locale: Locale, show: (labels: Labels) => void): Promise<void> {
  const key = `enumTranslations:${locale}` as const;
  const stored = await readLabels(key);
  if (stored) show(stored.data);

  try {
    const params = { locale, version: stored?.version ?? 0 };
    const { data: answer } = await apiClient.get<LabelAnswer>('/translations/enum', { params });
    const { updated, translations, version } = answer;
    if (!updated || !translations || !version) return;
    show(translations);
    await plainStore.set(key, JSON.stringify({ version, data: translations }));
  } catch {
    // offline, or a language without labels of its own
  }
}

async function readLabels(key: PlainKey): Promise<LabelSet | null> {
  try {
    const stored: Partial<LabelSet> | null = JSON.parse((await plainStore.get(key)) ?? 'null');
    const isWhole =
      typeof stored?.version === 'number' && typeof stored.data === 'object' && !Array.isArray(stored.data);
    return isWhole && stored.data ? (stored as LabelSet) : null;
  } catch {
    return null;
  }
}
