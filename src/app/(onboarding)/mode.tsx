export { ModeScreen as default } from '@/features/onboarding/steps/ModeScreen';
