/*
 * Presets `TextInput` with the keyboard and autofill hints for an email address, a new password
 * and a mailed code. The caller's props are spread last, so they can replace these defaults.
 */
import { useI18nContext } from '@/i18n';
import { TextInput, type TextInputProps } from '../components/TextInput';
import { latinDigits } from '../typedNumber';

// The fields that several forms have, as keyboards and password managers like them.

export function EmailField(props: TextInputProps) {
  const { t } = useI18nContext();
  return (
    <TextInput
      label={t('auth.email')}
      placeholder={t('auth.emailPlaceholder')}
      keyboardType="email-address"
      autoCapitalize="none"
      autoCorrect={false}
      autoComplete="email"
      {...props}
    />
  );
}

/**
 * `passwordRules` guides the password that the system suggests and checks nothing that is typed: a
 * shorter one still reaches `onChangeText`.
 */
export function NewPasswordField(props: TextInputProps) {
  const { t } = useI18nContext();
  return (
    <TextInput
      label={t('auth.password')}
      placeholder={t('auth.passwordPlaceholderChars')}
      secureTextEntry
      autoCapitalize="none"
      autoComplete="new-password"
      passwordRules="minlength: 8;"
      returnKeyType="done"
      {...props}
    />
  );
}

/** For a code that came by mail. */
export function CodeField({ onChangeText, ...props }: TextInputProps) {
  const { t } = useI18nContext();
  // `onChangeText` was taken out of `props`, so the spread can't replace the handler that runs the
  // code through `latinDigits` first.
  return (
    <TextInput
      placeholder={t('auth.resetCodePlaceholder')}
      keyboardType="number-pad"
      autoComplete="one-time-code"
      maxLength={6}
      onChangeText={(code) => onChangeText?.(latinDigits(code))}
      {...props}
    />
  );
}
