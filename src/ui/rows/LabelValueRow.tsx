import { StyleSheet, View } from 'react-native';

import { Text } from '../components/Text';
import type { ThemeColors } from '../theme/types';

interface LabelValueRowProps {
  label: string;
  value: string;
  /** Of the value. */
  color?: keyof ThemeColors;
}

/** A fact on a card: what it is at the start, its value at the end. */
export function LabelValueRow({ label, value, color = 'text' }: LabelValueRowProps) {
  return (
    <View style={styles.row}>
      <Text color="textSecondary" style={styles.label}>
        {label}
      </Text>
      <Text color={color} style={styles.value}>
        {value}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: 12 },
  label: { flexShrink: 1 },
  value: { flexShrink: 1, maxWidth: '70%', fontWeight: '600' },
});
