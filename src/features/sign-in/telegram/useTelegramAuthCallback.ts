import { useTelegramLogin, type TelegramLoginBody } from '@ambrel/api-client';
import { useLocalSearchParams, useRouter } from 'expo-router';
import { useEffect, useRef } from 'react';

import { useI18nContext } from '@/i18n';
import { useAuthStore } from '@/session';
import { describeFailure, useAttempt } from '@/ui';
import { useStartSession } from '../useStartSession';
import { isOwnLogin, welcomeNewcomer } from './ownLogin';

/** The fields of a login as they stand in the link, and the word that it began with. */
type TelegramLink = Partial<Record<keyof TelegramLoginBody | 'state', string>>;

export function useTelegramAuthCallback() {
  const { t } = useI18nContext();
  const router = useRouter();
  const link = useLocalSearchParams<TelegramLink>();
  const isComplete = Boolean(link.id && link.hash);
  const isRestoring = useAuthStore((state) => state.isLoading);
  const { mutateAsync: login } = useTelegramLogin();
  const startSession = useStartSession();
  const { attempt, error } = useAttempt((failure) =>
    describeFailure(failure, 'Telegram login failed. Please try again.'),
  );

  const signIn = async () => {
    if (!(await isOwnLogin(link.state))) {
      if (!useAuthStore.getState().isAuthenticated) throw new Error(t('error.sessionExpired'));
      return router.replace('/(app)/(tabs)/today'); // a stranger's link, or her own once more
    }
    const { id: telegramId = '', first_name: firstName = '' } = link;
    const result = await login(toLogin(link));
    await startSession(result);
    if (!result.isNewUser) return router.replace('/(app)/(tabs)/today');
    welcomeNewcomer({ userId: result.user.id, telegramId, firstName });
    router.replace('/(auth)/telegram-complete');
  };

  // The link may have started the app. Then the last user is still on her way back, and the two must not mix.
  const triedHash = useRef<string>(undefined); // a link is good for one try, but she may come back with another
  useEffect(() => {
    if (isRestoring || !isComplete || triedHash.current === link.hash) return;
    triedHash.current = link.hash;
    void attempt(signIn);
  });

  return {
    error: isComplete ? error : 'Missing Telegram authentication data',
    handleGoToLogin: () => router.replace('/(auth)/login'),
  };
}

/** Telegram has signed exactly these fields, so they go on as they came. Only the numbers are numbers again. */
function toLogin({ id, first_name, last_name, username, photo_url, auth_date, hash }: TelegramLink) {
  return {
    id: Number(id),
    first_name,
    ...(last_name && { last_name }),
    ...(username && { username }),
    ...(photo_url && { photo_url }),
    auth_date: Number(auth_date),
    hash,
  } as TelegramLoginBody; // what is missing is for the service to refuse
}
