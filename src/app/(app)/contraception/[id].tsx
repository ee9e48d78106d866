export { ContraceptionMethodDetailScreen as default } from '@/features/contraception/detail/ContraceptionMethodDetailScreen';
