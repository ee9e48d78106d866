import { ConsentType } from '@ambrel/domain';
import { queryOptions, useQuery } from '@tanstack/react-query';

import { useChange, type Fact } from '../changes';
import { apiClient } from '../client';
import { AI_CONSENT_KEY, CONSENT_HISTORY_KEY, CONSENT_KEY } from '../queryKeys';
import { read } from '../read';
import { anyOf, flag, list, needed, or, record, text } from '../records';

export { ConsentType };

export interface ConsentStatus {
  hasConsent: boolean;
  /** Of the policy in force. May be empty. */
  currentVersion: string;
}

const asConsentStatus = record<ConsentStatus>({ hasConsent: flag, currentVersion: or(text, '') });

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

const consentQuery = queryOptions({
  queryKey: CONSENT_KEY,
  queryFn: () => read('/gdpr/consent/status', needed(asConsentStatus)),
});

const aiConsentQuery = queryOptions({
  queryKey: AI_CONSENT_KEY,
  queryFn: () => read('/gdpr/ai-consent/status', needed(asConsentStatus)),
});

const consentHistoryQuery = queryOptions({
  queryKey: CONSENT_HISTORY_KEY,
  queryFn: () => read('/gdpr/consent/history', list(asConsent)),
});

export const useConsentStatus = () => useQuery(consentQuery);
export const useConsentHistory = () => useQuery(consentHistoryQuery);

/** Until the service has answered, there is no consent. */
export const useAiConsentStatus = () =>
  useQuery({ ...aiConsentQuery, placeholderData: { hasConsent: false, currentVersion: '' } });

export const useAcceptConsent = () => useAccept('consent', '/gdpr/consent/accept', consentQuery.queryKey);
export const useAcceptAiConsent = () =>
  useAccept('aiConsent', '/gdpr/ai-consent/accept', aiConsentQuery.queryKey);

const useAccept = (fact: Fact, url: string, statusKey: readonly string[]) =>
  useChange(fact, async () => (await apiClient.post<{ version: string }>(url)).data, {
    write: (cache, { version }) =>
      cache.setQueryData<ConsentStatus>(statusKey, { hasConsent: true, currentVersion: version }),
  });

export const useRevokeAiConsent = () =>
  useChange('aiConsent', async () => void (await apiClient.delete('/gdpr/ai-consent')), {
    write: (cache) =>
      cache.setQueryData(aiConsentQuery.queryKey, (status) => ({
        hasConsent: false,
        currentVersion: status?.currentVersion ?? '',
      })),
  });
