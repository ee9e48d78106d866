/*
 * Lists the type sizes and the spacing values of the current theme, one row per step from xs to
 * xxl. Both lists walk the same STEPS and label their rows through Step, so a step added there
 * must exist in both scales.
 */
import { StyleSheet, View } from 'react-native';

import { Row, Stack, Text, useTheme } from '@/ui';

const STEPS = ['xs', 'sm', 'md', 'lg', 'xl', 'xxl'] as const;

export function TypographyScale() {
  const { sizes } = useTheme().theme.typography;
  return (
    <Stack gap="md">
      {STEPS.map((step) => {
        // The line height is 1.3 times the size, rounded: 16 gives 20.8 and so 21.
        const font = { fontSize: sizes[step], lineHeight: Math.round(sizes[step] * 1.3) };
        return (
          <Row key={step} gap="md">
            <Step name={step} size={sizes[step]} />
            <Stack gap={2} style={styles.samples}>
              <Text style={font}>The quick brown fox</Text>
              <Text color="textSecondary" style={font}>
                The quick brown fox
              </Text>
            </Stack>
          </Row>
        );
      })}
    </Stack>
  );
}

export function SpacingRuler() {
  const { spacing, colors, borderRadius } = useTheme().theme;
  return (
    <Stack gap="md">
      {STEPS.map((step) => {
        // Spacings under 4 are drawn as a square of 4 to stay visible, while the label keeps the
        // real value.
        const side = Math.max(spacing[step], 4);
        return (
          <Row key={step} gap="md">
            <Step name={step} size={spacing[step]} />
            <View
              style={{
                width: side,
                height: side,
                backgroundColor: colors.primary,
                borderRadius: borderRadius.sm,
              }}
            />
          </Row>
        );
      })}
    </Stack>
  );
}

const Step = ({ name, size }: { name: string; size: number }) => (
  <Text variant="caption" style={styles.step}>{`${name} (${size}px)`}</Text>
);

/**
 * The fixed width of step lines the samples up in a column.
 */
const styles = StyleSheet.create({
  step: { width: 72, fontSize: 11 },
  samples: { flexShrink: 1 },
});
