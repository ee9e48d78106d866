import { useI18nContext } from '@/i18n';
import { GoogleIcon } from './GoogleIcon';
import { IdentityButton } from './IdentityButton';
import { useGoogleLoginButton } from './useGoogleLoginButton';

export function GoogleLoginButton() {
  const { t } = useI18nContext();
  const { handlePress, isLoading, error, isAvailable } = useGoogleLoginButton();

  if (!isAvailable) return null;
  return (
    <IdentityButton
      title={t('auth.continueWithGoogle')}
      icon={<GoogleIcon size={20} />}
      isLoading={isLoading}
      error={error}
      onPress={handlePress}
    />
  );
}
