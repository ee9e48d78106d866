import { useAcceptInvite, useRegister } from '@ambrel/api-client';
import { registerSchema } from '@ambrel/domain';
import { useLocalSearchParams, useRouter } from 'expo-router';
import { useState } from 'react';

import { useForm } from '../form/useForm';
import { useStartSession } from '../useStartSession';

const INVITE_LENGTH = 8;

export function useRegisterScreen() {
  const router = useRouter();
  const { invite } = useLocalSearchParams<{ invite?: string }>();
  const { mutateAsync: register } = useRegister();
  const { mutateAsync: acceptInvite } = useAcceptInvite();
  const startSession = useStartSession();
  const { submit, isSending: isLoading, ...messages } = useForm<'displayName' | 'email' | 'password'>();
  const [displayName, setDisplayName] = useState('');
  const [email, setEmail] = useState('');
  const [password, setPassword] = useState('');

  const handleRegister = () => {
    const name = displayName.trim();
    return submit(registerSchema, { email, password, ...(name && { displayName: name }) }, async (body) => {
      await startSession(await register(body));
      // She has her account now. A code that no longer works is nothing to stop her with.
      if (invite?.length === INVITE_LENGTH) await acceptInvite(invite).catch(() => {});
      router.replace('/(auth)/verify-email');
    });
  };

  return {
    invite,
    displayName,
    setDisplayName,
    email,
    setEmail,
    password,
    setPassword,
    fieldErrors: messages.fieldErrors,
    error: messages.error,
    handleRegister,
    isLoading,
  };
}
