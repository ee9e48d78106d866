export { ContraceptionEditScreen as default } from '@/features/contraception/ContraceptionEditScreen';
