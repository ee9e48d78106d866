export { KickCounterScreen as default } from '@/features/pregnancy/labour/kicks/KickCounterScreen';
