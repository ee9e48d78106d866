import { StyleSheet, View } from 'react-native';

import { Badge, Card, ForwardChevron, Text, useTheme } from '@/ui';
import type { MedicationSectionItem } from './useMedicationsSection';

interface MedicationCardProps {
  medication: MedicationSectionItem;
  onPress: () => void;
}

export function MedicationCard({ medication, onPress }: MedicationCardProps) {
  const { spacing } = useTheme().theme;
  const { name, categoryLabel, scheduleLabel, dosage } = medication;
  return (
    <Card pressable accessibilityLabel={name} onPress={onPress} style={{ gap: spacing.xs }}>
      <View style={[styles.header, { gap: spacing.sm }]}>
        <Text style={styles.name}>{name}</Text>
        <Badge label={categoryLabel} style={styles.badge} />
        <ForwardChevron size={16} />
      </View>
      <Text variant="caption">{scheduleLabel}</Text>
      {!!dosage && <Text variant="caption">{dosage}</Text>}
    </Card>
  );
}

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center' },
  name: { flex: 1, fontWeight: '600' },
  badge: { alignSelf: 'center' },
});
