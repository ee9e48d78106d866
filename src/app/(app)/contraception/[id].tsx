export { ContraceptionMethodDetailScreen as default } from '@/features/contraception/ContraceptionMethodDetailScreen';
