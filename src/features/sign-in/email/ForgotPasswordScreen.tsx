/*
 * Draws the password reset as two steps under one route. The hook's step decides which of them is
 * shown, along with the subtitle. Both get the hook's whole result, so fields, error and handlers
 * come from the same form.
 */
import { useRouter } from 'expo-router';
import { useRef, type ComponentRef } from 'react';

import { useI18nContext } from '@/i18n';
import { Button, CodeField, EmailField, FormMessage, NewPasswordField, type TextInput, TextLink } from '@/ui';
import { FormScreen } from '../form/FormScreen';
import { MailSent } from '../form/MailSent';
import { useForgotPasswordScreen } from './useForgotPasswordScreen';

export function ForgotPasswordScreen() {
  const { t } = useI18nContext();
  const router = useRouter();
  // Called here and not inside the steps: EmailStep unmounts when ResetStep takes over, and the
  // email she typed would go with it.
  const form = useForgotPasswordScreen();
  const isFirstStep = form.step === 'email';

  return (
    <FormScreen
      title={t('auth.resetPasswordTitle')}
      subtitle={t(isFirstStep ? 'auth.resetEnterEmail' : 'auth.resetEnterCode')}
      links={<TextLink title={t('auth.backToLogin')} onPress={() => router.push('/(auth)/login')} />}>
      {isFirstStep ? <EmailStep {...form} /> : <ResetStep {...form} />}
    </FormScreen>
  );
}

/**
 * Taken from the hook, so both steps follow when its result changes.
 */
type Form = ReturnType<typeof useForgotPasswordScreen>;

/**
 * The done key and the button call the same handler, so either one sends the code.
 */
function EmailStep({ field, error, handleSendCode, isSendingCode }: Form) {
  const { t } = useI18nContext();
  return (
    <>
      <EmailField {...field('email')} returnKeyType="done" onSubmitEditing={handleSendCode} />
      <FormMessage text={error} />
      <Button title={t('auth.sendCode')} loading={isSendingCode} onPress={handleSendCode} />
    </>
  );
}

function ResetStep(form: Form) {
  const { t } = useI18nContext();
  // Lets the next key of the code field move on to the password. submitBehavior="submit" keeps the
  // code field from losing focus first, so the keyboard stays up in between.
  const passwordField = useRef<ComponentRef<typeof TextInput>>(null);
  return (
    <>
      <MailSent text={form.successMessage} />
      <CodeField
        label={t('auth.resetCodeLabel')}
        {...form.field('code')}
        returnKeyType="next"
        submitBehavior="submit"
        onSubmitEditing={() => passwordField.current?.focus()}
      />
      <NewPasswordField
        ref={passwordField}
        label={t('auth.newPassword')}
        {...form.field('newPassword')}
        onSubmitEditing={form.handleResetPassword}
      />
      <FormMessage text={form.error} />
      <Button title={t('auth.resetPassword')} loading={form.isResetting} onPress={form.handleResetPassword} />
    </>
  );
}
