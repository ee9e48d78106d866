import { ConsentType } from '@ambrel/domain';
import { queryOptions, useMutation, useQuery, useQueryClient } from '@tanstack/react-query';

import { refreshAfter } from '../changes';
import { apiClient } from '../client';
import { AI_CONSENT_KEY, CONSENT_HISTORY_KEY, CONSENT_KEY } from '../queryKeys';
import { read } from '../read';

export { ConsentType };

export interface ConsentStatus {
  hasConsent: boolean;
  /** Of the policy in force. May be empty. */
  currentVersion: string;
}

export interface ConsentRecord {
  type: ConsentType;
  policyVersion: string;
  acceptedAt: string;
  revokedAt: string | null;
}

const consentQuery = queryOptions({
  queryKey: CONSENT_KEY,
  queryFn: () => read<ConsentStatus>('/gdpr/consent/status'),
});

const aiConsentQuery = queryOptions({
  queryKey: AI_CONSENT_KEY,
  queryFn: () => read<ConsentStatus>('/gdpr/ai-consent/status'),
});

const consentHistoryQuery = queryOptions({
  queryKey: CONSENT_HISTORY_KEY,
  queryFn: () => read<ConsentRecord[]>('/gdpr/consent/history'),
});

export const useConsentStatus = () => useQuery(consentQuery);
export const useConsentHistory = () => useQuery(consentHistoryQuery);

/** Until the service has answered, there is no consent. */
export const useAiConsentStatus = () =>
  useQuery({ ...aiConsentQuery, placeholderData: { hasConsent: false, currentVersion: '' } });

export const useAcceptConsent = () => useAccept('/gdpr/consent/accept', consentQuery.queryKey);
export const useAcceptAiConsent = () => useAccept('/gdpr/ai-consent/accept', aiConsentQuery.queryKey);

function useAccept(url: string, statusKey: readonly string[]) {
  const cache = useQueryClient();
  return useMutation({
    mutationFn: async () => (await apiClient.post<{ version: string }>(url)).data,
    onSuccess: ({ version }) => {
      cache.setQueryData<ConsentStatus>(statusKey, { hasConsent: true, currentVersion: version });
      refreshAfter(cache, 'consent');
    },
  });
}

export function useRevokeAiConsent() {
  const cache = useQueryClient();
  return useMutation({
    mutationFn: async () => void (await apiClient.delete('/gdpr/ai-consent')),
    onSuccess: () => {
      cache.setQueryData(aiConsentQuery.queryKey, (status) => ({
        hasConsent: false,
        currentVersion: status?.currentVersion ?? '',
      }));
      refreshAfter(cache, 'aiConsent');
    },
  });
}
