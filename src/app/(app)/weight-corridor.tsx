export { WeightCorridorScreen as default } from '@/features/pregnancy/weight/WeightCorridorScreen';
