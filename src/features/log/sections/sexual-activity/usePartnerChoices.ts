import { partnerNameOf, usePartners } from '@ambrel/api-client';
import { PartnerStatus } from '@ambrel/domain';

import { useI18nContext } from '@/i18n';

/** Those she can name: partners with an account who are linked, then those who live only in her diary. */
export function usePartnerChoices(): { id: string; name: string }[] {
  const { t } = useI18nContext();
  const { partners = [], virtualPartners = [] } = usePartners().data ?? {};

  return [
    ...partners
      .filter(({ status }) => status === PartnerStatus.ACTIVE)
      .map((partner) => ({ id: partner.partnerId, name: partnerNameOf(partner) ?? t('partners.unnamed') })),
    ...virtualPartners,
  ];
}
