export { TelegramAuthCallbackScreen as default } from '@/features/sign-in/telegram/TelegramAuthCallbackScreen';
