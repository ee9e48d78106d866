import { usePartners, type Partnership } from '@ambrel/api-client';
import { PartnerStatus } from '@ambrel/domain';

import { useI18nContext } from '@/i18n';

/** Made up by the service for those who signed in without an address. */
const HIDDEN_ADDRESS = /^tg_/;

/** Those she can name: partners with an account who are linked, then those who live only in her diary. */
export function usePartnerChoices(): { id: string; name: string }[] {
  const { t } = useI18nContext();
  const { partners = [], virtualPartners = [] } = usePartners().data ?? {};

  const nameOf = ({ nickname, partnerDisplayName, partnerEmail }: Partnership) =>
    nickname ||
    partnerDisplayName ||
    (HIDDEN_ADDRESS.test(partnerEmail) ? t('partners.unnamed') : partnerEmail);

  return [
    ...partners
      .filter(({ status }) => status === PartnerStatus.ACTIVE)
      .map((partner) => ({ id: partner.partnerId, name: nameOf(partner) })),
    ...virtualPartners,
  ];
}
