import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { FormMessage, Text, useTheme } from '@/ui';

export interface IdentityButtonProps {
  title: string;
  icon: ReactNode;
  isLoading: boolean;
  /** What went wrong the last time. */
  error: string;
  onPress: () => void;
}

/** A way in by an account that she has elsewhere. */
export function IdentityButton({ title, icon, isLoading, error, onPress }: IdentityButtonProps) {
  const { colors, borderRadius } = useTheme().theme;
  return (
    <View>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={title}
        accessibilityState={{ disabled: isLoading, busy: isLoading }}
        disabled={isLoading}
        onPress={onPress}
        style={({ pressed }) => [
          styles.button,
          {
            backgroundColor: pressed ? colors.surface : colors.background,
            borderColor: colors.border,
            borderRadius: borderRadius.md,
          },
          isLoading && styles.busy,
        ]}>
        {icon}
        <Text style={styles.title}>{title}</Text>
      </Pressable>
      <FormMessage text={error} style={styles.error} />
    </View>
  );
}

const styles = StyleSheet.create({
  button: {
    minHeight: 48,
    paddingHorizontal: 16,
    paddingVertical: 12,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 10,
    borderWidth: 1,
  },
  busy: { opacity: 0.6 },
  title: { fontWeight: '600', flexShrink: 1 },
  error: { marginTop: 4, textAlign: 'center' },
});
