import { StyleSheet } from 'react-native';

import { Chip } from './Chip';
import { Row, Stack } from './Stack';
import { Text } from './Text';

interface ChoiceChipsProps<Choice> {
  choices: readonly Choice[];
  selected: Choice | null | undefined;
  labelOf: (choice: Choice) => string;
  onPress: (choice: Choice) => void;
  /** The name of the field, above its choices. */
  label?: string;
  color?: string;
  disabled?: boolean;
}

/** One choice of a few. What a tap on the chosen one does is up to the field. */
export function ChoiceChips<Choice extends string | number>(props: ChoiceChipsProps<Choice>) {
  const { choices, selected, labelOf, onPress, label, color, disabled } = props;
  const chips = (
    <Row gap="sm" wrap>
      {choices.map((choice) => (
        <Chip
          key={choice}
          label={labelOf(choice)}
          selected={choice === selected}
          color={color}
          disabled={disabled}
          onPress={() => onPress(choice)}
          style={roomyChip}
        />
      ))}
    </Row>
  );
  if (!label) return chips;
  return (
    <Stack gap="sm">
      <Text variant="caption">{label}</Text>
      {chips}
    </Stack>
  );
}

const styles = StyleSheet.create({
  roomy: { minWidth: 48, minHeight: 40, justifyContent: 'center' },
});

/** For a thumb in a hurry. */
export const roomyChip = styles.roomy;
