export { AddMedicationScreen as default } from '@/features/medications/form/AddMedicationScreen';
