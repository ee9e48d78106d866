export { PushPermissionScreen as default } from '@/features/onboarding/steps/PushPermissionScreen';
