export { ConsentHistoryScreen as default } from '@/features/settings/privacy/ConsentHistoryScreen';
