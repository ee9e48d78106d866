export { TrendsScreen as default } from '@/features/trends/TrendsScreen';
