export { MoodCheckHistoryScreen as default } from '@/features/pregnancy/after-birth/mood-check/MoodCheckHistoryScreen';
