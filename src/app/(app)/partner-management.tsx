export { PartnersManagementScreen as default } from '@/features/partners/management/PartnersManagementScreen';
