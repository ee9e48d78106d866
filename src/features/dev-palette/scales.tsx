import { StyleSheet, View } from 'react-native';

import { Text, useTheme } from '@/ui';

const STEPS = ['xs', 'sm', 'md', 'lg', 'xl', 'xxl'] as const;

export function TypographyScale() {
  const { sizes } = useTheme().theme.typography;
  return (
    <View style={styles.rows}>
      {STEPS.map((step) => {
        const font = { fontSize: sizes[step], lineHeight: Math.round(sizes[step] * 1.3) };
        return (
          <View key={step} style={styles.row}>
            <Step name={step} size={sizes[step]} />
            <View style={styles.samples}>
              <Text style={font}>The quick brown fox</Text>
              <Text color="textSecondary" style={font}>
                The quick brown fox
              </Text>
            </View>
          </View>
        );
      })}
    </View>
  );
}

export function SpacingRuler() {
  const { spacing, colors, borderRadius } = useTheme().theme;
  return (
    <View style={styles.rows}>
      {STEPS.map((step) => {
        const side = Math.max(spacing[step], 4);
        return (
          <View key={step} style={styles.row}>
            <Step name={step} size={spacing[step]} />
            <View
              style={{
                width: side,
                height: side,
                backgroundColor: colors.primary,
                borderRadius: borderRadius.sm,
              }}
            />
          </View>
        );
      })}
    </View>
  );
}

const Step = ({ name, size }: { name: string; size: number }) => (
  <Text variant="caption" style={styles.step}>{`${name} (${size}px)`}</Text>
);

const styles = StyleSheet.create({
  rows: { gap: 12 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  step: { width: 72, fontSize: 11 },
  samples: { flexShrink: 1, gap: 2 },
});
