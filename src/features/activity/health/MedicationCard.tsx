/*
 * Draws one medication as a card that can be pressed, from labels that useMedicationsSection has
 * already translated. Where a press leads is up to the caller.
 */
import { StyleSheet } from 'react-native';

import { Badge, Card, ForwardChevron, Row, Text, useTheme } from '@/ui';
import type { MedicationSectionItem } from './useMedicationsSection';

interface MedicationCardProps {
  medication: MedicationSectionItem;
  onPress: () => void;
}

export function MedicationCard({ medication, onPress }: MedicationCardProps) {
  const { spacing } = useTheme().theme;
  const { name, categoryLabel, scheduleLabel, dosage } = medication;
  // The hint joins only what is there: without a schedule label, a dosage of "10 mg" is read as
  // "10 mg" and not as ", 10 mg".
  return (
    <Card
      pressable
      accessibilityLabel={name}
      accessibilityHint={[scheduleLabel, dosage].filter(Boolean).join(', ')}
      onPress={onPress}
      style={{ gap: spacing.xs }}>
      <Row gap="sm">
        <Text style={styles.name}>{name}</Text>
        <Badge label={categoryLabel} style={styles.badge} />
        <ForwardChevron size={16} />
      </Row>
      <Text variant="caption">{scheduleLabel}</Text>
      {!!dosage && <Text variant="caption">{dosage}</Text>}
    </Card>
  );
}

const styles = StyleSheet.create({
  name: { flex: 1, fontWeight: '600' },
  badge: { alignSelf: 'center' },
});
