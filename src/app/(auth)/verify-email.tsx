export { VerifyEmailScreen as default } from '@/features/sign-in/email/VerifyEmailScreen';
