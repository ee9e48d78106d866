export { MedicalScreen as default } from '@/features/onboarding/steps/MedicalScreen';
