import { Pressable, StyleSheet } from 'react-native';

import { ForwardChevron, Text, useTheme } from '@/ui';

interface CardLinkProps {
  label: string;
  align: 'center' | 'flex-end';
  onPress: () => void;
}

/** Leads from the foot of a card to the screen behind it. */
export function CardLink({ label, align, onPress }: CardLinkProps) {
  const { colors } = useTheme().theme;
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={label}
      onPress={onPress}
      style={[styles.link, { alignSelf: align }]}>
      <Text variant="caption" color="primary" style={styles.label}>
        {label}
      </Text>
      <ForwardChevron size={16} color={colors.primary} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  // the touch area reaches into the card's padding
  link: { flexDirection: 'row', alignItems: 'center', gap: 4, minHeight: 44, marginVertical: -12 },
  label: { flexShrink: 1, fontWeight: '600' },
});
