import type { Ref } from 'react';
import { View } from 'react-native';

import { useI18nContext } from '@/i18n';
import { ListRow } from '@/ui';

interface PrefRowProps {
  ref?: Ref<View>;
  label: string;
  value: string;
  /** Without it the row only tells. */
  onPress?: () => void;
}

/** A setting and what it is set to, read out as one. */
export function PrefRow({ ref, label, value, onPress }: PrefRowProps) {
  const { labelled } = useI18nContext();
  const accessibilityLabel = value ? labelled(label, value) : label;
  const row = (
    <ListRow
      ref={ref}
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
