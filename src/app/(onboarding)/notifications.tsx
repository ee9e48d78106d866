export { NotificationsScreen as default } from '@/features/onboarding/steps/NotificationsScreen';
