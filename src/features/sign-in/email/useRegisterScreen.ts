/*
 * Registers her, starts the session, tries the invite and moves on to verify-email, in that order.
 */
import { useAcceptInvite, useRegister } from '@ambrel/api-client';
import { registerSchema } from '@ambrel/domain';
import { useRouter } from 'expo-router';

import { useForm, useRouteParams } from '@/ui';
import { useStartSession } from '../useStartSession';

/**
 * A code of another length, or none at all, is not sent.
 */
const INVITE_LENGTH = 8;

export function useRegisterScreen() {
  const router = useRouter();
  const { invite } = useRouteParams<'invite'>();
  const { mutateAsync: register } = useRegister();
  const { mutateAsync: acceptInvite } = useAcceptInvite();
  const startSession = useStartSession();
  const form = useForm({ displayName: '', email: '', password: '' });

  const handleRegister = () => {
    // The name is taken out so that a blank one can be left out of the body: '   ' trims to an
    // empty string, and spreading that adds no key.
    const { displayName, ...account } = form.values;
    const name = displayName.trim();
    return form.submit(
      registerSchema,
      async (body) => {
        // Outside the catch below: when registering fails, no invite is sent and she stays here.
        await startSession(() => register(body));
        // She has her account now. A code that no longer works is nothing to stop her with.
        if (invite?.length === INVITE_LENGTH) await acceptInvite(invite).catch(() => {});
        router.replace('/(auth)/verify-email');
      },
      { ...account, ...(name && { displayName: name }) },
    );
  };

  return { invite, field: form.field, error: form.error, handleRegister, isLoading: form.isSending };
}
