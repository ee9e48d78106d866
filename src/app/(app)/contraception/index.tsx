export { ContraceptionManagementScreen as default } from '@/features/contraception/ContraceptionManagementScreen';
