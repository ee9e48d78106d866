export { GoalScreen as default } from '@/features/onboarding/steps/GoalScreen';
