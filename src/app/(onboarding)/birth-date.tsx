export { BirthDateScreen as default } from '@/features/onboarding/steps/BirthDateScreen';
