import { Pressable, StyleSheet } from 'react-native';

import { Text } from '@/ui';

export interface TextLinkProps {
  title: string;
  onPress: () => void;
  disabled?: boolean;
}

export function TextLink({ title, onPress, disabled = false }: TextLinkProps) {
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityState={{ disabled }}
      disabled={disabled}
      hitSlop={12}
      onPress={onPress}
      style={({ pressed }) => [styles.link, (pressed || disabled) && styles.faint]}>
      <Text color="primary" style={styles.title}>
        {title}
      </Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  link: { alignSelf: 'center' },
  faint: { opacity: 0.5 },
  title: { fontWeight: '600', textAlign: 'center' },
});
