export { EditNameScreen as default } from '@/features/settings/user-card/EditNameScreen';
