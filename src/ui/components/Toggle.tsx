import type { ReactNode } from 'react';
import {
  Pressable,
  StyleSheet,
  Switch,
  View,
  type StyleProp,
  type SwitchProps,
  type ViewStyle,
} from 'react-native';

import { useTheme } from '../theme/ThemeProvider';

const THUMB = '#F0F0F0';
const browserOnly = { activeThumbColor: THUMB }; // the browser's switch names the thumb of the state "on" apart

export interface ToggleProps {
  value: boolean;
  onValueChange: (value: boolean) => void;
  /** What it switches, for those who can't see the text beside it. */
  accessibilityLabel: string;
  disabled?: boolean;
}

/** A switch alone, where a line has more than one. */
export function Toggle({ value, onValueChange, accessibilityLabel, disabled = false }: ToggleProps) {
  return (
    <View style={styles.box}>
      <PlatformSwitch
        accessibilityLabel={accessibilityLabel}
        accessibilityState={{ checked: value, disabled }}
        value={value}
        onValueChange={onValueChange}
        disabled={disabled}
      />
    </View>
  );
}

interface ToggleLineProps extends ToggleProps {
  /** What more there is to say about it. */
  accessibilityHint?: string;
  children: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** A line with a switch, pressed as a whole and read out as one. The switch in it is a `ToggleMark`. */
export function ToggleLine({
  value,
  onValueChange,
  accessibilityLabel,
  accessibilityHint,
  disabled = false,
  children,
  style,
}: ToggleLineProps) {
  return (
    <Pressable
      accessibilityRole="switch"
      accessibilityLabel={accessibilityLabel}
      accessibilityHint={accessibilityHint}
      aria-checked={value}
      aria-disabled={disabled}
      disabled={disabled}
      onPress={() => onValueChange(!value)}
      style={({ pressed }) => [style, pressed && styles.pressed]}>
      {children}
    </Pressable>
  );
}

/** Only shows the state of its line, and lets the press through to it. */
export const ToggleMark = ({ value }: Pick<ToggleProps, 'value'>) => (
  <View aria-hidden importantForAccessibility="no-hide-descendants" style={[styles.box, styles.mark]}>
    <PlatformSwitch value={value} disabled />
  </View>
);

function PlatformSwitch(props: SwitchProps) {
  const { colors } = useTheme().theme;
  return (
    <Switch
      trackColor={{ false: colors.border, true: colors.success }}
      thumbColor={THUMB}
      {...browserOnly}
      {...props}
    />
  );
}

const styles = StyleSheet.create({
  box: { height: 24, justifyContent: 'center' },
  mark: { pointerEvents: 'none' },
  pressed: { opacity: 0.6 },
});
