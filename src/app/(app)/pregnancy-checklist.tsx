export { PregnancyChecklistScreen as default } from '@/features/pregnancy/checklist/PregnancyChecklistScreen';
