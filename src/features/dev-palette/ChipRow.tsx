import { StyleSheet, View } from 'react-native';

import { Chip } from '@/ui';

interface ChipRowProps<Item> {
  items: readonly Item[];
  selected: string;
  onSelect: (item: Item) => void;
}

export function ChipRow<Item extends string>({ items, selected, onSelect }: ChipRowProps<Item>) {
  return (
    <View style={styles.row}>
      {items.map((item) => (
        <Chip
          key={item}
          filled
          label={capitalized(item)}
          selected={item.toLowerCase() === selected.toLowerCase()}
          onPress={() => onSelect(item)}
        />
      ))}
    </View>
  );
}

export const capitalized = (text: string): string => text.charAt(0).toUpperCase() + text.slice(1);

const styles = StyleSheet.create({ row: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 } });
