/*
 * Draws a list of options as radio buttons, of which the one equal to `value` is marked. The
 * choice is not kept here: a press hands the option's value to `onChange`, and the mark moves once
 * the caller passes that value back in.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { Divider } from '../components/Divider';
import { Glyph, type IconName } from '../components/Icon';
import { useTheme } from '../theme/ThemeProvider';
import { RowFrame } from './RowFrame';

interface RadioOption<Value> {
  /**
   * Also serves as the React key, so no two options may share one.
   */
  value: Value;
  label: string;
  description?: string;
  icon?: IconName;
}

interface RadioRowsProps<Value> {
  options: readonly RadioOption<Value>[];
  /**
   * With null or undefined no option is marked, as before a first choice.
   */
  value: Value | null | undefined;
  /**
   * Also called when the option that is already chosen is pressed.
   */
  onChange: (value: Value) => void;
  disabled?: boolean;
}

/** One choice of a few that need a line each. Stands in a `ListGroup` or on a card. */
export function RadioRows<Value extends string | number>({
  options,
  value,
  onChange,
  disabled = false,
}: RadioRowsProps<Value>) {
  const { colors } = useTheme().theme;
  // Label and description are read as one name, such as "Daily, at noon". The divider is drawn
  // above each row but the first, so none trails at the end.
  return (
    <View accessibilityRole="radiogroup">
      {options.map(({ value: own, label, description, icon }, index) => (
        <View key={own}>
          {index > 0 && <Divider />}
          <Pressable
            accessibilityRole="radio"
            accessibilityLabel={description ? `${label}, ${description}` : label}
            aria-checked={own === value}
            aria-disabled={disabled}
            disabled={disabled}
            onPress={() => onChange(own)}
            style={({ pressed }) => [pressed && styles.pressed, disabled && styles.disabled]}>
            <RowFrame title={label} subtitle={description} icon={icon}>
              <Glyph
                name={own === value ? 'radio-button-on' : 'radio-button-off'}
                size={22}
                color={own === value ? colors.primary : colors.textSecondary}
              />
            </RowFrame>
          </Pressable>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ pressed: { opacity: 0.6 }, disabled: { opacity: 0.4 } });
