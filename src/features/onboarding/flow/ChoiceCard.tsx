import { StyleSheet } from 'react-native';

import { Card, Glyph, Row, Text, useTheme, type IconName } from '@/ui';

interface ChoiceCardProps {
  label: string;
  description?: string;
  icon?: IconName;
  selected: boolean;
  onPress: () => void;
}

/** An answer that leads on with one tap. */
export function ChoiceCard({ label, description, icon, selected, onPress }: ChoiceCardProps) {
  const { colors, spacing } = useTheme().theme;
  return (
    <Card
      pressable
      variant={selected ? 'selected' : 'standard'}
      accessibilityLabel={description ? `${label}, ${description}` : label}
      accessibilityState={{ selected }}
      onPress={onPress}
      style={{ gap: spacing.xs }}>
      <Row gap="sm" style={styles.row}>
        {icon && <Glyph name={icon} size={22} color={colors.primary} />}
        <Text variant="subheading" style={styles.label}>
          {label}
        </Text>
        {selected && <Glyph name="checkmark-circle" size={22} color={colors.primary} />}
      </Row>
      {description && <Text variant="caption">{description}</Text>}
    </Card>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: 26 },
  label: { flex: 1 },
});
