/*
 * Turns the consent records into rows of translated text, in the order in which they come. The
 * flags are narrowed so that at most one of loading, error and empty is true.
 */
import { ConsentType, useConsentHistory, type ConsentRecord } from '@ambrel/api-client';
import { dateInWords, type TextKey } from '@ambrel/domain';

import { inWords, useI18nContext } from '@/i18n';

/**
 * Keyed by string, so a type without an entry can be looked up, too: it gives undefined, and
 * `toRow` falls back to `inWords`.
 */
const TYPE_LABELS: Record<string, TextKey> = {
  [ConsentType.PRIVACY_POLICY]: 'privacy.consentTypePrivacyPolicy',
  [ConsentType.AI_PROCESSING]: 'privacy.consentTypeAiProcessing',
};

export function useConsentHistoryScreen() {
  const { t, locale } = useI18nContext();
  const { data: records = [], isLoading, isError, refetch } = useConsentHistory();
  const dateOf = (instant: string) => dateInWords(new Date(instant), locale, { dateStyle: 'medium' });

  // The type alone may repeat, so the key adds the instant of acceptance. Without `revokedAt` the
  // `&&` passes the empty value on, and the row has no text for a withdrawal.
  const toRow = ({ type, policyVersion, acceptedAt, revokedAt }: ConsentRecord) => {
    const typeKey = TYPE_LABELS[type];
    return {
      key: `${type} ${acceptedAt}`,
      typeLabel: typeKey ? t(typeKey) : inWords(type),
      versionLabel: t('privacy.consentVersion', { version: policyVersion }),
      acceptedLabel: t('privacy.consentAccepted', { date: dateOf(acceptedAt) }),
      revokedLabel: revokedAt && t('privacy.consentRevoked', { date: dateOf(revokedAt) }),
    };
  };
  return {
    rows: records.map(toRow),
    isLoading,
    isError: isError && !isLoading,
    isEmpty: !isLoading && !isError && records.length === 0,
    refetch,
  };
}
