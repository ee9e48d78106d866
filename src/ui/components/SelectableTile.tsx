import { Pressable, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { useTheme } from '../theme/ThemeProvider';
import { Icon, type IconName } from './Icon';
import { Text } from './Text';

interface SelectableTileProps {
  label: string;
  iconName?: IconName;
  selected: boolean;
  onPress: () => void;
  /** Takes the place of the tap. */
  onLongPress?: () => void;
  /** What a long press does, in a word, for those who can't find out by trying. */
  longPressLabel?: string;
  /** Six hex digits; the accent without one. */
  color?: string;
  accessibilityHint?: string;
  /** Its share of the row. */
  style?: StyleProp<ViewStyle>;
}

/** A choice in a grid. It keeps its size and its label's place when it is chosen. */
export function SelectableTile({
  label,
  iconName,
  selected,
  onPress,
  onLongPress,
  longPressLabel,
  color,
  accessibilityHint,
  style,
}: SelectableTileProps) {
  const { colors, typography, borderRadius } = useTheme().theme;
  const accent = color ?? colors.primary;

  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={label}
      accessibilityHint={accessibilityHint}
      aria-selected={selected}
      onPress={onPress}
      onLongPress={onLongPress}
      accessibilityActions={longPressLabel ? [{ name: 'longpress', label: longPressLabel }] : undefined}
      onAccessibilityAction={({ nativeEvent }) => nativeEvent.actionName === 'longpress' && onLongPress?.()}
      style={({ pressed }) => [
        styles.tile,
        {
          borderRadius: borderRadius.md,
          borderColor: selected ? accent : colors.border,
          backgroundColor: selected ? `${accent}20` : colors.surface,
        },
        pressed && styles.pressed,
        style,
      ]}>
      {iconName && <Icon name={iconName} size={16} color={selected ? accent : colors.textSecondary} />}
      <Text
        variant="caption"
        color="text"
        numberOfLines={2}
        adjustsFontSizeToFit
        minimumFontScale={0.8}
        style={[styles.label, selected && { fontFamily: typography.fontFamilyBold, fontWeight: '700' }]}>
        {label}
      </Text>
      {selected && (
        <View style={[styles.check, { backgroundColor: colors.surface, borderRadius: borderRadius.full }]}>
          <Icon name="checkmark-circle" size={CHECK} color={accent} />
        </View>
      )}
    </Pressable>
  );
}

const CHECK = 18;

const styles = StyleSheet.create({
  tile: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    minHeight: 48,
    paddingHorizontal: 6,
    borderWidth: 1,
  },
  pressed: { opacity: 0.7 },
  label: { flex: 1, minWidth: 0, marginStart: 2 }, // a long word breaks rather than leave the tile
  // On the corner, where it takes no room from the label.
  check: { position: 'absolute', top: -CHECK / 3, end: -CHECK / 3 },
});
