export { CycleHistoryScreen as default } from '@/features/onboarding/history/CycleHistoryScreen';
