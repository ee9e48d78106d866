export { MbtiTestScreen as default } from '@/features/personality/test/MbtiTestScreen';
