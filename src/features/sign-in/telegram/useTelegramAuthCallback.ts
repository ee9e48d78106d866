import { useTelegramLogin, type TelegramLoginBody } from '@ambrel/api-client';
import { useRouter } from 'expo-router';
import { useState } from 'react';

import { useAuthStore } from '@/session';
import { describeFailure, useAttempt, useRouteParams } from '@/ui';
import { useStartSession } from '../useStartSession';
import { welcomeNewcomer } from './newcomer';

/** The fields of a login as they stand in the link. */
type TelegramLink = Partial<Record<keyof TelegramLoginBody, string>>;

/**
 * Anyone can send her a link with a login of his own, and she would write her diary into his account. So she is told whose
 * it is, and nothing is sent before she goes on.
 */
export function useTelegramAuthCallback() {
  const router = useRouter();
  const link = useRouteParams<keyof TelegramLoginBody>();
  const isComplete = Boolean(link.id && link.hash);
  const isRestoring = useAuthStore((state) => state.isLoading);
  const isSignedIn = useAuthStore((state) => state.isAuthenticated);
  const { mutateAsync: login } = useTelegramLogin();
  const startSession = useStartSession();
  const { attempt, error } = useAttempt((failure) =>
    describeFailure(failure, 'Telegram login failed. Please try again.'),
  );
  const [triedHash, setTriedHash] = useState<string>(); // a link is good for one try, but she may come back with another

  const signIn = async () => {
    const { id: telegramId = '', first_name: firstName = '' } = link;
    const { isNewUser, user } = await startSession(() => login(toLogin(link)));
    if (isNewUser) welcomeNewcomer({ userId: user.id, telegramId, firstName });
    router.replace('/(app)/(tabs)/today');
  };
  const handleContinue = () => {
    setTriedHash(link.hash);
    void attempt(signIn);
  };

  return {
    name: link.first_name ?? '',
    isAsking: isComplete && triedHash !== link.hash,
    /** The link may have started the app. Then the last user is still on her way back, and the two must not mix. */
    isRestoring,
    error: isComplete ? error : 'Missing Telegram authentication data',
    handleContinue,
    isSignedIn,
    handleLeave: () => router.replace(isSignedIn ? '/(app)/(tabs)/today' : '/(auth)/login'),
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
