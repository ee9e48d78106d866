export { TelegramCompleteScreen as default } from '@/features/sign-in/telegram/TelegramCompleteScreen';
