/*
 * Draws a wrapping row of filled chips, one per string, and hands a press back as the original
 * item rather than its capitalised label.
 */
import { Chip, Row } from '@/ui';

interface ChipRowProps<Item> {
  items: readonly Item[];
  selected: string;
  onSelect: (item: Item) => void;
}

/**
 * Items double as React keys, so they must be unique, while selection ignores case.
 */
export function ChipRow<Item extends string>({ items, selected, onSelect }: ChipRowProps<Item>) {
  return (
    <Row gap="sm" wrap>
      {items.map((item) => (
        <Chip
          key={item}
          filled
          label={capitalized(item)}
          selected={item.toLowerCase() === selected.toLowerCase()}
          onPress={() => onSelect(item)}
        />
      ))}
    </Row>
  );
}

export const capitalized = (text: string): string => text.charAt(0).toUpperCase() + text.slice(1);
