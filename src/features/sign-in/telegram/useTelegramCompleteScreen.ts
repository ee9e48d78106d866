import { useTelegramComplete, type TelegramCompleteBody } from '@ambrel/api-client';
import { useRouter } from 'expo-router';
import { useState } from 'react';

import { useI18nContext } from '@/i18n';
import { describeFailure, useAttempt } from '@/ui';
import { useStartSession } from '../useStartSession';
import type { Newcomer } from './newcomer';

/** What a new user from Telegram may add to her account: an address, or the account that she already has. */
export function useTelegramCompleteScreen({ telegramId }: Newcomer) {
  const { t } = useI18nContext();
  const router = useRouter();
  const { mutateAsync: complete } = useTelegramComplete();
  const startSession = useStartSession();
  const {
    attempt,
    isRunning: isLoading,
    error,
  } = useAttempt((failure) => describeFailure(failure, t('error.somethingWentWrong')));
  const [email, setEmail] = useState('');
  const [password, setPassword] = useState('');
  const [linkExisting, setLinkExisting] = useState(false);

  const send = (additions: Omit<TelegramCompleteBody, 'telegramId'>) =>
    attempt(async () => {
      await startSession(() => complete({ telegramId, ...additions }));
      router.replace('/(app)/(tabs)/today');
    });

  const handleSubmit = () => {
    const address = email.trim();
    return send({
      ...(address && { email: address }),
      ...(password && { password }),
      ...(linkExisting && { linkExisting }),
    });
  };
  const handleSkip = () => send({});

  return {
    email,
    setEmail,
    password,
    setPassword,
    linkExisting,
    setLinkExisting,
    error,
    handleSubmit,
    handleSkip,
    isLoading,
  };
}
