import { useFollowedPartners, useRememberedPartner } from '@/features/partners';

/** The women he follows, and the one whose trends are shown. */
export function usePartnerTrends() {
  const { women: partners, ...state } = useFollowedPartners();
  const { id, remember: selectPartner } = useRememberedPartner('trends:lastPartnerId');
  const selected = partners.find((partner) => partner.id === id) ?? partners[0] ?? null;
  return { partners, selected, selectPartner, ...state };
}
