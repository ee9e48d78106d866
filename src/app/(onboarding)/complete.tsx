export { CompleteScreen as default } from '@/features/onboarding/complete/CompleteScreen';
