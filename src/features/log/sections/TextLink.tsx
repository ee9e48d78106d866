import { Pressable, StyleSheet, type PressableProps } from 'react-native';

import { Text, type ThemeColors } from '@/ui';

interface TextLinkProps extends Pick<PressableProps, 'onPress'> {
  title: string;
  color?: keyof ThemeColors;
}

export function TextLink({ title, color = 'primary', onPress }: TextLinkProps) {
  return (
    <Pressable
      accessibilityRole="button"
      onPress={onPress}
      style={({ pressed }) => [styles.target, pressed && styles.pressed]}>
      <Text variant="caption" color={color} style={styles.title}>
        {title}
      </Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  target: { minHeight: 44, alignSelf: 'flex-start', justifyContent: 'center' },
  pressed: { opacity: 0.6 },
  title: { fontWeight: '600' },
});
