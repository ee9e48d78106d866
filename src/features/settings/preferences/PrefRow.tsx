import { View } from 'react-native';

import { useI18nContext } from '@/i18n';
import { ListRow } from '@/ui';

interface PrefRowProps {
  label: string;
  value: string;
  /** Without it the row only tells. */
  onPress?: () => void;
}

/** A setting and what it is set to, read out as one. */
export function PrefRow({ label, value, onPress }: PrefRowProps) {
  const { labelled } = useI18nContext();
  const accessibilityLabel = value ? labelled(label, value) : label;
  const row = (
    <ListRow
      title={label}
      value={value || undefined}
      accessibilityLabel={accessibilityLabel}
      onPress={onPress}
    />
  );
  if (onPress) return row;
  return (
    <View accessible accessibilityLabel={accessibilityLabel}>
      {row}
    </View>
  );
}
