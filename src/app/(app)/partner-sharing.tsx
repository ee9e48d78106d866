export { PartnerSharingScreen as default } from '@/features/partners/sharing/PartnerSharingScreen';
