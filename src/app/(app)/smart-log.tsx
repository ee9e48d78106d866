export { SmartLogScreen as default } from '@/features/smart-log/SmartLogScreen';
