import { Redirect } from 'expo-router';
import { useRef, useState, type ComponentRef } from 'react';
import { StyleSheet } from 'react-native';

import { useI18nContext } from '@/i18n';
import { Button, EmailField, FormMessage, Text, TextInput, ToggleLine, ToggleMark } from '@/ui';
import { FormScreen } from '../form/FormScreen';
import { currentNewcomer, type Newcomer } from './newcomer';
import { useTelegramCompleteScreen } from './useTelegramCompleteScreen';

/** Only for whom Telegram has just signed in on this phone. A link that leads anyone else here leads on. */
export function TelegramCompleteScreen() {
  const [newcomer] = useState(currentNewcomer); // linking her older account signs her in as that one
  return newcomer ? <Completion newcomer={newcomer} /> : <Redirect href="/(app)/(tabs)/today" />;
}

function Completion({ newcomer }: { newcomer: Newcomer }) {
  const { t } = useI18nContext();
  const passwordField = useRef<ComponentRef<typeof TextInput>>(null);
  const form = useTelegramCompleteScreen(newcomer);
  const hasEmail = form.email.trim() !== '';

  return (
    <FormScreen
      title={t('auth.telegramHi', { name: newcomer.firstName })}
      subtitle={t('auth.telegramSubtitle')}>
      <EmailField
        label={t('auth.emailOptional')}
        value={form.email}
        onChangeText={form.setEmail}
        returnKeyType="next"
        submitBehavior="submit"
        onSubmitEditing={() => passwordField.current?.focus()}
      />
      {hasEmail && (
        <>
          <TextInput
            ref={passwordField}
            label={t('auth.passwordOptional')}
            placeholder={t(form.linkExisting ? 'auth.telegramExistingPassword' : 'auth.telegramNewPassword')}
            value={form.password}
            onChangeText={form.setPassword}
            secureTextEntry
            autoCapitalize="none"
            autoComplete={form.linkExisting ? 'current-password' : 'new-password'}
            returnKeyType="done"
            onSubmitEditing={form.handleSubmit}
          />
          <ToggleLine
            accessibilityLabel={t('auth.linkExisting')}
            value={form.linkExisting}
            onValueChange={form.setLinkExisting}
            style={styles.switch}>
            <Text style={styles.switchLabel}>{t('auth.linkExisting')}</Text>
            <ToggleMark value={form.linkExisting} />
          </ToggleLine>
        </>
      )}
      <FormMessage text={form.error} />
      {hasEmail && (
        <Button
          title={t(form.linkExisting ? 'auth.linkAndSignIn' : 'auth.createAccount')}
          loading={form.isLoading}
          onPress={form.handleSubmit}
        />
      )}
      <Button
        title={t('auth.continueWithoutEmail')}
        variant="outline"
        loading={form.isLoading && !hasEmail}
        onPress={form.handleSkip}
      />
      <Text variant="caption" align="center">
        {t('auth.telegramEmailFooter')}
      </Text>
    </FormScreen>
  );
}

const styles = StyleSheet.create({
  switch: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 12 },
  switchLabel: { flex: 1 },
});
