export { InviteScreen as default } from '@/features/partners/invite/InviteScreen';
