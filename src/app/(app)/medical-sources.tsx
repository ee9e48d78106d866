export { MedicalSourcesScreen as default } from '@/features/articles/sources/MedicalSourcesScreen';
