/*
 * Draws the login form with links to password reset and registration. Everything typed and every
 * error lives in useLoginScreen; the inputs only show its values and call its setters. Errors of
 * one field stand under that field, the general one above the button. The button and the done key
 * of the password field both call handleLogin.
 */
import { useRouter } from 'expo-router';
import { Keyboard, Pressable, StyleSheet, View } from 'react-native';

import { useI18nContext } from '@/i18n';
import { Button, ScreenContainer, Text, TextInput } from '@/ui';
import { useLoginScreen } from './useLoginScreen';

export function LoginScreen() {
  const { t } = useI18nContext();
  const router = useRouter();
  // error is compared with an empty string further down, so an empty string is what stands for no
  // error here.
  const { email, setEmail, password, setPassword, fieldErrors, error, handleLogin, isLoading } =
    useLoginScreen();

  // A tap beside the fields closes the keyboard. The Pressable around them needs
  // accessible={false}: by default it is a single element to a screen reader, which would hide the
  // fields and links inside it. Capitals and correction are off for the email so that the keyboard
  // leaves the address as typed.
  return (
    <ScreenContainer>
      <Pressable accessible={false} onPress={Keyboard.dismiss} style={styles.column}>
        <View style={styles.heading}>
          <Text variant="heading" accessibilityRole="header">
            {t('auth.welcomeBack')}
          </Text>
          <Text color="textSecondary">{t('auth.loginSubtitle')}</Text>
        </View>

        <TextInput
          label={t('auth.email')}
          placeholder={t('auth.emailPlaceholder')}
          value={email}
          onChangeText={setEmail}
          error={fieldErrors.email}
          keyboardType="email-address"
          autoCapitalize="none"
          autoCorrect={false}
          autoComplete="email"
          returnKeyType="next"
        />
        <TextInput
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
        {error !== '' && (
          <Text variant="caption" color="error" accessibilityLiveRegion="polite">
            {error}
          </Text>
        )}
        <Button title={t('auth.logIn')} loading={isLoading} onPress={handleLogin} />

        <View style={styles.links}>
          <Link title={t('auth.forgotPassword')} onPress={() => router.push('/(auth)/forgot-password')} />
          <View style={styles.signUp}>
            <Text color="textSecondary">{t('auth.noAccount')} </Text>
            <Link title={t('auth.signUp')} onPress={() => router.push('/(auth)/register')} />
          </View>
        </View>
      </Pressable>
    </ScreenContainer>
  );
}

/**
 * hitSlop widens the touch area by 12 on each side without moving anything: a text 20 high answers
 * over 44.
 */
function Link({ title, onPress }: { title: string; onPress: () => void }) {
  return (
    <Pressable accessibilityRole="button" hitSlop={12} onPress={onPress}>
      <Text color="primary">{title}</Text>
    </Pressable>
  );
}

/**
 * The column fills the container, so the empty space above and below the form takes the tap that
 * closes the keyboard. signUp may wrap, which lets a long translation put its link on the next
 * line.
 */
const styles = StyleSheet.create({
  column: { flex: 1, justifyContent: 'center', gap: 16 },
  heading: { gap: 4, marginBottom: 8 },
  links: { alignItems: 'center', gap: 16, marginTop: 8 },
  signUp: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center' },
});
