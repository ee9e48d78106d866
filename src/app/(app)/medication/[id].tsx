export { MedicationDetailScreen as default } from '@/features/medications/detail/MedicationDetailScreen';
