export { MoodCheckScreen as default } from '@/features/pregnancy/after-birth/mood-check/MoodCheckScreen';
