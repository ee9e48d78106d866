import { StyleSheet, View } from 'react-native';

import { AppleButton } from '@/platform/appleSignIn';
import { FormMessage, useTheme } from '@/ui';
import { useAppleLoginButton } from './useAppleLoginButton';

export function AppleLoginButton() {
  const { borderRadius } = useTheme().theme;
  const { handlePress, error, isAvailable } = useAppleLoginButton();

  if (!isAvailable) return null;
  return (
    <View>
      <AppleButton cornerRadius={borderRadius.md} onPress={handlePress} />
      <FormMessage text={error} style={styles.error} />
    </View>
  );
}

const styles = StyleSheet.create({ error: { marginTop: 4, textAlign: 'center' } });
