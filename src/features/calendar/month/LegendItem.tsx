import { StyleSheet, View } from 'react-native';

import { Row, Text, type Theme } from '@/ui';

export interface LegendItemProps {
  color: string;
  label: string;
  dashed?: boolean;
  theme: Theme;
}

export function LegendItem({ color, label, dashed = false, theme }: LegendItemProps) {
  return (
    <Row gap="xs">
      <View
        style={[
          styles.dot,
          { borderRadius: theme.borderRadius.full },
          dashed ? [styles.dashed, { borderColor: color }] : { backgroundColor: color },
        ]}
      />
      <Text variant="caption">{label}</Text>
    </Row>
  );
}

const styles = StyleSheet.create({
  dot: { width: 10, height: 10 },
  dashed: { borderWidth: 2, borderStyle: 'dashed' },
});
