import Ionicons from '@expo/vector-icons/Ionicons';

import { useI18nContext } from '@/i18n';
import { telegramLoginPage } from '@/platform/telegramLoginPage';
import { useAttempt } from '@/ui';
import { IdentityButton } from '../identities/IdentityButton';
import { beginLogin } from './ownLogin';

const TELEGRAM_BLUE = '#229ED9';

/** Sends her to Telegram. `TelegramAuthCallbackScreen` is where she comes back. */
export function TelegramLoginButton() {
  const { t } = useI18nContext();
  const { attempt, isRunning, error } = useAttempt(() => t('error.somethingWentWrong'));

  if (!telegramLoginPage.isAvailable()) return null;
  return (
    <IdentityButton
      title={t('auth.continueWithTelegram')}
      icon={<Ionicons name="paper-plane" size={20} color={TELEGRAM_BLUE} />}
      isLoading={isRunning}
      error={error}
      onPress={() => attempt(beginLogin)}
    />
  );
}
