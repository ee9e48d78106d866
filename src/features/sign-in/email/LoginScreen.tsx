/*
 * Lays out the login form inside FormScreen, with the other ways in below the button.
 * useLoginScreen gives each input its props through field(name), and its handleLogin serves both
 * the button and the done key.
 */
import { useRouter } from 'expo-router';
import { useRef, type ComponentRef } from 'react';

import { useI18nContext } from '@/i18n';
import { Button, EmailField, FormMessage, TextInput, TextLink } from '@/ui';
import { ElsewhereLink } from '../form/ElsewhereLink';
import { FormScreen } from '../form/FormScreen';
import { OtherWaysIn } from '../identities/OtherWaysIn';
import { useLoginScreen } from './useLoginScreen';

export function LoginScreen() {
  const { t } = useI18nContext();
  const router = useRouter();
  // Target of the email's next key. submitBehavior="submit" there keeps the keyboard up while the
  // focus moves.
  const passwordField = useRef<ComponentRef<typeof TextInput>>(null);
  const { field, error, handleLogin, isLoading } = useLoginScreen();

  // The links push their screens, so going back returns to this one. Props written after a
  // field(...) spread win over the same names inside it, so their order matters.
  return (
    <FormScreen
      title={t('auth.welcomeBack')}
      subtitle={t('auth.loginSubtitle')}
      links={
        <>
          <TextLink title={t('auth.forgotPassword')} onPress={() => router.push('/(auth)/forgot-password')} />
          <ElsewhereLink
            question={t('auth.noAccount')}
            title={t('auth.signUp')}
            onPress={() => router.push('/(auth)/register')}
          />
        </>
      }>
      <EmailField
        {...field('email')}
        returnKeyType="next"
        submitBehavior="submit"
        onSubmitEditing={() => passwordField.current?.focus()}
      />
      <TextInput
        ref={passwordField}
        label={t('auth.password')}
        placeholder={t('auth.yourPassword')}
        {...field('password')}
        secureTextEntry
        autoCapitalize="none"
        autoComplete="current-password"
        returnKeyType="done"
        onSubmitEditing={handleLogin}
      />
      <FormMessage text={error} />
      <Button title={t('auth.logIn')} loading={isLoading} onPress={handleLogin} />
      <OtherWaysIn />
    </FormScreen>
  );
}
