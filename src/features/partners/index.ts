export { PartnerOverviewCards } from './overview/PartnerOverviewCards';
export { PartnerPregnancyCards } from './overview/PartnerPregnancyCards';
export { PartnerSupportTipCard } from './overview/PartnerSupportTipCard';
export { useFollowedPartners } from './overview/useFollowedPartners';
export { useRememberedPartner } from './useRememberedPartner';
