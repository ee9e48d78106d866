import { StyleSheet } from 'react-native';

import { Row } from '../components/Stack';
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
    <Row gap="md" align="stretch" justify="space-between">
      <Text color="textSecondary" style={styles.label}>
        {label}
      </Text>
      <Text color={color} style={styles.value}>
        {value}
      </Text>
    </Row>
  );
}

const styles = StyleSheet.create({
  label: { flexShrink: 1 },
  value: { flexShrink: 1, maxWidth: '70%', fontWeight: '600' },
});
