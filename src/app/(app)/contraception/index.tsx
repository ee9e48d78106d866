export { ContraceptionManagementScreen as default } from '@/features/contraception/management/ContraceptionManagementScreen';
