export { HealthPermissionScreen as default } from '@/features/onboarding/history/HealthPermissionScreen';
