export { ContraceptionScreen as default } from '@/features/onboarding/steps/ContraceptionScreen';
