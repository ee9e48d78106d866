/*
 * Lays out the options as segments of equal width in one track and marks the one whose value
 * equals the current one. It holds no state: a press hands the option's value to onChange, and the
 * mark moves only once the caller passes that value back in. Screen readers meet a radio group
 * with a radio for each option.
 */
import { Pressable, StyleSheet } from 'react-native';

import { legibleColor, readableOn } from '../theme/colors';
import { useTheme } from '../theme/ThemeProvider';
import { Row } from './Stack';
import { Text } from './Text';

/**
 * Option values have to differ from each other, since they are the React keys and decide which
 * segment is marked.
 */
interface SegmentedChoiceProps<Value> {
  /** A symbol is shown in place of its label, which is then read out only. */
  options: readonly { value: Value; label: string; symbol?: string }[];
  /**
   * Null or undefined leaves every segment unmarked.
   */
  value: Value | null | undefined;
  /**
   * Also called for the segment that is already chosen, so the handler has to cope with the same
   * value again.
   */
  onChange: (value: Value) => void;
  /** What is chosen here, for those who can't see it. */
  accessibilityLabel?: string;
  disabled?: boolean;
}

/** One choice of two to four short ones, side by side. */
export function SegmentedChoice<Value extends string | number>({
  options,
  value,
  onChange,
  accessibilityLabel,
  disabled = false,
}: SegmentedChoiceProps<Value>) {
  const { colors, borderRadius } = useTheme().theme;
  // A disabled group is faded once, here on the track, while each segment refuses the press for
  // itself.
  return (
    <Row
      accessibilityRole="radiogroup"
      accessibilityLabel={accessibilityLabel}
      align="stretch"
      style={[
        styles.track,
        { backgroundColor: colors.surface, borderColor: colors.border, borderRadius: borderRadius.md },
        disabled && styles.disabled,
      ]}>
      {options.map(({ value: own, label, symbol }) => {
        const isChosen = own === value;
        // A chosen symbol stands on the full primary colour and needs a text colour readable on
        // it. A chosen label stands on a tint of alpha 20 in hex, about 13 percent, where the
        // primary colour itself serves as text.
        return (
          <Pressable
            key={own}
            accessibilityRole="radio"
            accessibilityLabel={label}
            aria-checked={isChosen}
            aria-disabled={disabled}
            disabled={disabled}
            onPress={() => onChange(own)}
            style={({ pressed }) => [
              styles.segment,
              { borderRadius: borderRadius.sm },
              isChosen && { backgroundColor: symbol ? colors.primary : `${colors.primary}20` },
              pressed && styles.pressed,
            ]}>
            {symbol ? (
              <Text
                style={[
                  styles.symbol,
                  {
                    color: isChosen ? readableOn(colors.primary) : legibleColor(colors.textSecondary, colors),
                  },
                ]}>
                {symbol}
              </Text>
            ) : (
              <Text
                variant="caption"
                color={isChosen ? 'primary' : 'textSecondary'}
                numberOfLines={2}
                align="center"
                style={styles.label}>
                {label}
              </Text>
            )}
          </Pressable>
        );
      })}
    </Row>
  );
}

/**
 * The equal flex ignores how long a label is. One that wraps to two lines can make its segment
 * taller than 38, and the stretched row then brings the others to the same height.
 */
const styles = StyleSheet.create({
  track: { padding: 3, borderWidth: 1 },
  segment: {
    flex: 1,
    minHeight: 38,
    paddingHorizontal: 6,
    paddingVertical: 4,
    alignItems: 'center',
    justifyContent: 'center',
  },
  label: { fontWeight: '600' },
  symbol: { fontSize: 20, lineHeight: 24, fontWeight: '600' },
  pressed: { opacity: 0.6 },
  disabled: { opacity: 0.4 },
});
