/*
 * Verifies the mailed code for the signed-in user and sends a new one on request. The two run
 * apart, each with its own error and busy flag, but the screen shows one error. Each handler
 * therefore clears what the other left behind.
 */
import { useResendVerification, useVerifyEmail } from '@ambrel/api-client';
import { verifyEmailSchema } from '@ambrel/domain';
import { useRouter } from 'expo-router';
import { useState } from 'react';

import { useUser } from '@/session';
import { describeFailure, useAttempt, useForm } from '@/ui';

/** She is signed in already: the code confirms her address and opens nothing. */
export function useVerifyEmailScreen() {
  const router = useRouter();
  const user = useUser();
  const { mutateAsync: verify } = useVerifyEmail();
  const { mutateAsync: resend } = useResendVerification();
  const verifying = useForm({ code: '' });
  const resending = useAttempt((failure) =>
    describeFailure(failure, 'Could not resend code. Please try again.'),
  );
  const [resendMessage, setResendMessage] = useState('');

  const handleVerify = async () => {
    setResendMessage('');
    resending.setError('');
    // The body needs her id, so without a user nothing is sent.
    if (!user) return verifying.setError('No user session found. Please log in again.');

    await verifying.submit(
      verifyEmailSchema,
      async (body) => {
        // The redirect waits for this, so a refused code keeps her on the screen.
        await verify(body);
        router.replace('/(app)/(tabs)/today');
      },
      { userId: user.id, ...verifying.values },
    );
  };

  const handleResend = async () => {
    setResendMessage('');
    verifying.setError('');
    await resending.attempt(async () => {
      // The message is set only once this has succeeded.
      await resend();
      setResendMessage('A new code has been sent.');
    });
  };

  // If both errors were set, the one from verifying would be shown.
  return {
    field: verifying.field,
    error: verifying.error || resending.error,
    resendMessage,
    handleVerify,
    isVerifying: verifying.isSending,
    handleResend,
    isResending: resending.isRunning,
  };
}
