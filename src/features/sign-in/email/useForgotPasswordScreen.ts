/*
 * Sends a reset code, then trades the code and a new password for a way back to login. One form
 * serves both steps.
 */
import { useForgotPassword, useResetPassword } from '@ambrel/api-client';
import { forgotPasswordSchema, resetPasswordSchema } from '@ambrel/domain';
import { useRouter } from 'expo-router';
import { useState } from 'react';

import { useForm } from '@/ui';

/** Two steps on one screen: where the code goes, then the code with a new password. It signs nobody in. */
export function useForgotPasswordScreen() {
  const router = useRouter();
  const { mutateAsync: sendCode } = useForgotPassword();
  const { mutateAsync: resetPassword } = useResetPassword();
  // Holds the fields of both steps, so the email is still there when the step changes.
  const { field, submit, isSending, error } = useForm({ email: '', code: '', newPassword: '' });
  const [step, setStep] = useState<'email' | 'reset'>('email');
  const [successMessage, setSuccessMessage] = useState('');

  const handleSendCode = () =>
    submit(forgotPasswordSchema, async (body) => {
      // If this fails, the two lines after it are skipped and she stays on the email step.
      await sendCode(body);
      setStep('reset');
      setSuccessMessage('A reset code has been sent to your email.');
    });

  const handleResetPassword = () => {
    // Goes first, so the old good news does not stand above a new error.
    setSuccessMessage('');
    return submit(resetPasswordSchema, async (body) => {
      await resetPassword(body);
      // Replaces the route, so going back does not lead to the used form.
      router.replace('/(auth)/login');
    });
  };

  return {
    step,
    field,
    error,
    successMessage,
    handleSendCode,
    isSendingCode: isSending && step === 'email',
    handleResetPassword,
    isResetting: isSending && step === 'reset',
  };
}
