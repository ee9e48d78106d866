import type { Partnership } from '@ambrel/api-client';

import { useI18nContext } from '@/i18n';

/** Made up by the service for those who signed in without an address. */
const HIDDEN_ADDRESS = /^tg_/;

export function usePartnerName({ nickname, partnerDisplayName, partnerEmail }: Partnership): string {
  const { t } = useI18nContext();
  const address = HIDDEN_ADDRESS.test(partnerEmail) ? t('partners.unnamed') : partnerEmail;
  return nickname || partnerDisplayName || address;
}
