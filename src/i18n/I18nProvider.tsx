import {
  configureLocale,
  queryClient,
  refreshAfter,
  usePreferences,
  useUpdatePreferences,
  withTimeoutFallback,
} from '@ambrel/api-client';
import {
  detectLocale,
  isRTLLocale,
  isSupportedLocale,
  labelled,
  t as translate,
  type Locale,
  type TextKey,
  type TextParams,
} from '@ambrel/domain';
import {
  createContext,
  useContext,
  useEffect,
  useEffectEvent,
  useMemo,
  useRef,
  useState,
  type ReactNode,
  type RefObject,
} from 'react';

import { deviceLanguageTag } from '@/platform/deviceLanguage';
import { DirectionRoot } from '@/platform/DirectionRoot';
import { layoutDirection } from '@/platform/layoutDirection';
import { useAuthStore } from '@/session';
import { inWords } from './inWords';
import { turnLayout } from './turnLayout';
import { lastReadLocale, readStoredLocale, storeLocale } from './storedLocale';

export interface I18nContextValue {
  locale: Locale;
  /** The text of a key in the current language. Where there is none, the last part of the key in words. */
  t: (key: TextKey, params?: TextParams) => string;
  /** "Cycle length: 28", with the colon of the current language. */
  labelled: (label: string, value: string | number) => string;
  /** Her own choice of language: for this device and for her account. */
  setLocale: (locale: Locale) => void;
  isRTL: boolean;
}

const MAX_SEND_MS = 3000;

const I18nContext = createContext<I18nContextValue | null>(null);

interface I18nProviderProps {
  children: ReactNode;
  /** Called once the layout runs in the direction of her language. Before that the app may have to start anew. */
  onReady?: () => void;
}

/** Holds the current language, and keeps the device, the account and the writing direction in step with it. */
export function I18nProvider({ children, onReady }: I18nProviderProps) {
  const [locale, setLocale] = useState(() => lastReadLocale() ?? detectDeviceLocale());
  const pendingChoice = useRef<Locale | null>(null);
  const { mutateAsync: updatePreferences } = useUpdatePreferences();
  const accountLocale = useAccountLocale(setLocale, pendingChoice);
  useStoredLocale(setLocale, accountLocale, onReady);
  configureLocale(() => locale); // here and not in an effect: the screens below ask the service in theirs
  useTextsInNewLanguage(locale);

  const value = useMemo(() => {
    const choose = async (chosen: Locale) => {
      pendingChoice.current = chosen;
      setLocale(chosen);
      const isSent = updatePreferences({ locale: chosen }).catch(() => {});
      const isStored = await storeLocale(chosen);
      // A reload would cut the request off, and the account's old language would come back with the next start.
      await withTimeoutFallback({ promise: isSent, ms: MAX_SEND_MS, fallback: undefined });
      if (pendingChoice.current !== chosen) return; // she has gone on to another language
      pendingChoice.current = null;
      await turnLayout({ isRTL: isRTLLocale(chosen), reason: 'RTL direction changed', canReload: isStored });
    };
    return { ...contextOf(locale), setLocale: (chosen: Locale) => void choose(chosen) };
  }, [locale, updatePreferences]);

  return (
    <I18nContext.Provider value={value}>
      <DirectionRoot locale={locale}>{children}</DirectionRoot>
    </I18nContext.Provider>
  );
}

/** The current language. Above the provider it is the device's and can't be changed. */
export function useI18nContext(): I18nContextValue {
  const context = useContext(I18nContext);
  const [fallback] = useState(
    () => context ?? { ...contextOf(detectDeviceLocale()), setLocale: () => {}, isRTL: false },
  );
  return context ?? fallback;
}

export const detectDeviceLocale = (): Locale => detectLocale(deviceLanguageTag());

function contextOf(locale: Locale): Omit<I18nContextValue, 'setLocale'> {
  return {
    locale,
    t(key, params) {
      const text = translate(locale, key, params);
      return text === key ? inWords(key) : text; // the key of a value that is newer than this version
    },
    labelled: (label, value) => labelled(locale, label, value),
    isRTL: isRTLLocale(locale),
  };
}

/**
 * The language that the device remembers, for a start that rendered its first frame before it was read. That of her
 * account is newer, should it be here by then. The very first start has nothing to remember, and no phone begins from
 * right to left by itself.
 */
function useStoredLocale(
  adopt: (locale: Locale) => void,
  accountLocale: Locale | undefined,
  onReady = () => {},
): void {
  const begin = useEffectEvent(async (stored: Locale | null) => {
    if (accountLocale) return onReady();
    if (stored) adopt(stored);
    const isRTL = isRTLLocale(stored ?? detectDeviceLocale());
    if (!(await turnLayout({ isRTL, reason: 'RTL mismatch on mount' }))) onReady();
  });
  const goOn = useEffectEvent(() => onReady());
  useEffect(() => void readStoredLocale().then(begin, goOn), []);
}

/** What the service has written in the old language is fetched anew. */
function useTextsInNewLanguage(locale: Locale): void {
  const lastLocale = useRef(locale);
  useEffect(() => {
    if (lastLocale.current !== locale) refreshAfter(queryClient, 'language');
    lastLocale.current = locale;
  }, [locale]);
}

/** Adopts the language of her account, whenever it arrives or changes, and answers it. */
function useAccountLocale(
  adopt: (locale: Locale) => void,
  pendingChoice: RefObject<Locale | null>,
): Locale | undefined {
  const isAuthenticated = useAuthStore((state) => state.isAuthenticated);
  const known = usePreferences({ enabled: isAuthenticated }).data?.locale;
  const accountLocale = isSupportedLocale(known) ? known : undefined;

  useEffect(() => {
    if (!accountLocale || pendingChoice.current) return;
    adopt(accountLocale);
    if (isRTLLocale(accountLocale) === layoutDirection.isRTL()) return;
    void storeLocale(accountLocale).then(() =>
      turnLayout({ isRTL: isRTLLocale(accountLocale), reason: 'RTL mismatch from server preferences' }),
    );
  }, [accountLocale, adopt, pendingChoice]);
  return accountLocale;
}
