/*
 * Draws the registration form and, when the route carries an invite, the code with what accepting
 * it means. useRegisterScreen holds the values, reads the invite and does the sending. The
 * keyboard leads from name to email to password, and from there to handleRegister, which the
 * button calls too.
 */
import { useRouter } from 'expo-router';
import { useRef, type ComponentRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { useI18nContext } from '@/i18n';
import { Button, EmailField, FormMessage, NewPasswordField, Text, TextInput, useTheme } from '@/ui';
import { ElsewhereLink } from '../form/ElsewhereLink';
import { FormScreen } from '../form/FormScreen';
import { OtherWaysIn } from '../identities/OtherWaysIn';
import { useRegisterScreen } from './useRegisterScreen';

export function RegisterScreen() {
  const { t } = useI18nContext();
  const router = useRouter();
  // The two refs are the targets of the next keys. Both fields that lead on use
  // submitBehavior="submit", so the keyboard does not close between them.
  const emailField = useRef<ComponentRef<typeof TextInput>>(null);
  const passwordField = useRef<ComponentRef<typeof TextInput>>(null);
  // form.invite is missing when the route has none; the subtitle is then the plain one and no box
  // is drawn. The box appears for a code of any length, while the hook sends only those of 8
  // characters.
  const form = useRegisterScreen();

  return (
    <FormScreen
      title={t('auth.createAccount')}
      subtitle={t(form.invite ? 'auth.createAccountWithPartner' : 'auth.createAccountSubtitle')}
      links={
        <ElsewhereLink
          question={t('auth.hasAccount')}
          title={t('auth.logIn')}
          onPress={() => router.push('/(auth)/login')}
        />
      }>
      {form.invite && <InviteCode code={form.invite} />}
      <TextInput
        label={t('auth.displayName')}
        placeholder={t('auth.displayNamePlaceholder')}
        {...form.field('displayName')}
        maxLength={100}
        autoCapitalize="words"
        autoCorrect={false}
        autoComplete="name"
        returnKeyType="next"
        submitBehavior="submit"
        onSubmitEditing={() => emailField.current?.focus()}
      />
      <EmailField
        ref={emailField}
        {...form.field('email')}
        returnKeyType="next"
        submitBehavior="submit"
        onSubmitEditing={() => passwordField.current?.focus()}
      />
      <NewPasswordField
        ref={passwordField}
        {...form.field('password')}
        onSubmitEditing={form.handleRegister}
      />
      <FormMessage text={form.error} />
      <Button title={t('auth.createAccount')} loading={form.isLoading} onPress={form.handleRegister} />
      <OtherWaysIn />
    </FormScreen>
  );
}

/** Signing up accepts it, so what the link shows stands beside it. */
function InviteCode({ code }: { code: string }) {
  // The 15 added to the colour is its opacity in hex: 21 of 255, about 8 percent. This works only
  // while colors.primary is written as six hex digits.
  const { t } = useI18nContext();
  const { colors, borderRadius } = useTheme().theme;
  return (
    <View style={[styles.invite, { backgroundColor: `${colors.primary}15`, borderRadius: borderRadius.sm }]}>
      <Text variant="caption" color="primary" align="center">
        {t('auth.inviteCodePrefix')} {code}
      </Text>
      <Text variant="caption" align="center">
        {t('partnerSharing.linkConfirm.message')}
      </Text>
    </View>
  );
}

/**
 * Colour and corner radius depend on the theme, so they are set in InviteCode and not here.
 */
const styles = StyleSheet.create({
  invite: { padding: 12, gap: 4 },
});
