export { LanguageScreen as default } from '@/features/onboarding/steps/LanguageScreen';
