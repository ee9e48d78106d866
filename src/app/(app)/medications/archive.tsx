export { ArchiveScreen as default } from '@/features/medications/archive/ArchiveScreen';
