import { StyleSheet, Switch, View } from 'react-native';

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

export function Toggle({ value, onValueChange, accessibilityLabel, disabled = false }: ToggleProps) {
  const { colors } = useTheme().theme;
  return (
    <View style={styles.box}>
      <Switch
        accessibilityLabel={accessibilityLabel}
        accessibilityState={{ checked: value, disabled }}
        value={value}
        onValueChange={onValueChange}
        disabled={disabled}
        trackColor={{ false: colors.border, true: colors.success }}
        thumbColor={THUMB}
        {...browserOnly}
      />
    </View>
  );
}

const styles = StyleSheet.create({ box: { height: 24, justifyContent: 'center' } });
