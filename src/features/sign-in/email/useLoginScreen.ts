import { useLogin } from '@ambrel/api-client';
import { loginSchema } from '@ambrel/domain';
import { useRouter } from 'expo-router';
import { useState } from 'react';

import { useForm } from '../form/useForm';
import { useStartSession } from '../useStartSession';

export function useLoginScreen() {
  const router = useRouter();
  const { mutateAsync: login } = useLogin();
  const startSession = useStartSession();
  const { submit, isSending: isLoading, fieldErrors, error } = useForm<'email' | 'password'>();
  const [email, setEmail] = useState('');
  const [password, setPassword] = useState('');

  const handleLogin = () =>
    submit(loginSchema, { email, password }, async (body) => {
      await startSession(await login(body));
      router.replace('/(app)/(tabs)/today');
    });

  return { email, setEmail, password, setPassword, fieldErrors, error, handleLogin, isLoading };
}
