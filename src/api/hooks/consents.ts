import { ConsentType } from '@ambrel/domain';
import { queryOptions, useQuery } from '@tanstack/react-query';

import { useChange } from '../changes';
import { apiClient } from '../client';
import { doOnce } from '../once';
import { AI_CONSENT_KEY, CONSENT_HISTORY_KEY, CONSENT_KEY } from '../queryKeys';
import { read } from '../read';
import { anyOf, list, needed, or, record, text, yesNo } from '../records';

export { ConsentType };

export interface ConsentStatus {
  /** Null when the service doesn't say. */
  hasConsent: boolean | null;
  /** Of the policy in force. May be empty. */
  currentVersion: string;
}

const asConsentStatus = record<ConsentStatus>({ hasConsent: yesNo, currentVersion: or(text, '') });

export interface ConsentRecord {
  type: ConsentType;
  policyVersion: string;
  acceptedAt: string;
  revokedAt: string | null;
}

const asConsent = record<ConsentRecord>({
  type: needed(anyOf(ConsentType)),
  policyVersion: or(text, ''),
  acceptedAt: needed(text),
  revokedAt: text,
});

/** To the privacy policy, or to the assistant. Also a part of their paths. */
type Consent = 'consent' | 'ai-consent';

const statusQuery = (consent: Consent) =>
  queryOptions({
    queryKey: consent === 'consent' ? CONSENT_KEY : AI_CONSENT_KEY,
    queryFn: () => readStatus(consent),
  });

const readStatus = (consent: Consent) => read(`/gdpr/${consent}/status`, needed(asConsentStatus));

const consentHistoryQuery = queryOptions({
  queryKey: CONSENT_HISTORY_KEY,
  queryFn: () => read('/gdpr/consent/history', list(asConsent)),
});

export const useConsentStatus = () => useQuery(statusQuery('consent'));
export const useConsentHistory = () => useQuery(consentHistoryQuery);

/** Until the service has answered, there is no consent. */
export const useAiConsentStatus = () =>
  useQuery({ ...statusQuery('ai-consent'), placeholderData: { hasConsent: false, currentVersion: '' } });

export const useAcceptConsent = () => useConsentChange('consent', true);
export const useAcceptAiConsent = () => useConsentChange('ai-consent', true);
export const useRevokeAiConsent = () => useConsentChange('ai-consent', false);

const useConsentChange = (consent: Consent, hasConsent: boolean) =>
  useChange(
    consent === 'consent' ? 'consent' : 'aiConsent',
    () =>
      doOnce({
        send: () =>
          hasConsent ? apiClient.post(`/gdpr/${consent}/accept`) : apiClient.delete(`/gdpr/${consent}`),
        hasHappened: async () => (await readStatus(consent)).hasConsent === hasConsent,
      }),
    {
      write: (cache) =>
        cache.setQueryData(statusQuery(consent).queryKey, (status) => ({
          currentVersion: '',
          ...status,
          hasConsent,
        })),
    },
  );
