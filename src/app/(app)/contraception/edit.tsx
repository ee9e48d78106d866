export { ContraceptionEditScreen as default } from '@/features/contraception/form/ContraceptionEditScreen';
