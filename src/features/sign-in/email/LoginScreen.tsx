import { useRouter } from 'expo-router';
import { useRef, type ComponentRef } from 'react';

import { useI18nContext } from '@/i18n';
import { Button, TextInput } from '@/ui';
import { ElsewhereLink } from '../form/ElsewhereLink';
import { EmailField } from '../form/fields';
import { FormMessage } from '../form/FormMessage';
import { FormScreen } from '../form/FormScreen';
import { TextLink } from '../form/TextLink';
import { OtherWaysIn } from '../identities/OtherWaysIn';
import { useLoginScreen } from './useLoginScreen';

export function LoginScreen() {
  const { t } = useI18nContext();
  const router = useRouter();
  const passwordField = useRef<ComponentRef<typeof TextInput>>(null);
  const { email, setEmail, password, setPassword, fieldErrors, error, handleLogin, isLoading } =
    useLoginScreen();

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
        value={email}
        onChangeText={setEmail}
        error={fieldErrors.email}
        returnKeyType="next"
        submitBehavior="submit"
        onSubmitEditing={() => passwordField.current?.focus()}
      />
      <TextInput
        ref={passwordField}
        label={t('auth.password')}
        placeholder={t('auth.yourPassword')}
        value={password}
        onChangeText={setPassword}
        error={fieldErrors.password}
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
