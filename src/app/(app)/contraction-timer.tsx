export { ContractionTimerScreen as default } from '@/features/pregnancy/labour/contractions/ContractionTimerScreen';
