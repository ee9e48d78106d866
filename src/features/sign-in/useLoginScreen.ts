import { useLogin } from '@ambrel/api-client';
import { loginSchema } from '@ambrel/domain';
import { useRouter } from 'expo-router';
import { useState } from 'react';

import { fieldErrors as messagesOf } from './fieldErrors';
import { describeFailure, useStartSession } from './useStartSession';

export function useLoginScreen() {
  const router = useRouter();
  const { mutateAsync: login, isPending: isLoading } = useLogin();
  const startSession = useStartSession();
  const [email, setEmail] = useState('');
  const [password, setPassword] = useState('');
  const [fieldErrors, setFieldErrors] = useState<{ email?: string; password?: string }>({});
  const [error, setError] = useState('');

  const handleLogin = async () => {
    setFieldErrors({});
    setError('');
    const checked = loginSchema.safeParse({ email, password });
    if (!checked.success) return setFieldErrors(messagesOf(checked.error));

    try {
      await startSession(await login({ email, password }));
      router.replace('/(app)/(tabs)/today');
    } catch (failure) {
      setError(describeFailure(failure));
    }
  };

  return { email, setEmail, password, setPassword, fieldErrors, error, handleLogin, isLoading };
}
