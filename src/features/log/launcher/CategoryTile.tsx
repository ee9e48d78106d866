/*
 * Draws a closed field of the log as a tile with an icon, a name and one line of text. That line
 * is the summary of what the field holds, or a hint when there is none. The summary also decides
 * the look: with one, the border, background and text take the field's accent. The tile keeps no
 * state, and a press goes straight to the caller.
 */
import { rtlChevronForward, type LogFieldName } from '@ambrel/domain';
import { Pressable, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { useI18nContext } from '@/i18n';
import { Glyph, Icon, legibleColor, Text, useTheme, type ReaderFocus } from '@/ui';
import { getFieldAccent, LOG_FIELDS } from '../logFields';

interface CategoryTileProps {
  field: LogFieldName;
  label: string;
  /**
   * Null when there is nothing to show. An empty string is treated the same way.
   */
  summary: string | null;
  /** Stands where the summary will be. */
  hint: string;
  onPress: () => void;
  focus?: ReaderFocus;
  /**
   * Applied last, so it wins over the tile's own styles, even the pressed one.
   */
  style?: StyleProp<ViewStyle>;
}

export function CategoryTile({ field, label, summary, hint, onPress, focus, style }: CategoryTileProps) {
  const { isRTL } = useI18nContext();
  const { theme } = useTheme();
  const { colors, typography, borderRadius } = theme;
  const accent = getFieldAccent({ field, theme });

  // `focus` is spread first, so the role, label and press handler below win over it. The spoken
  // label is, for example, "Bleeding, Light", and just "Bleeding" without a summary: the hint is
  // not part of it. The accent needs six-digit hex, as alpha digits are added: `66` is 102/255, or
  // 40%, and `12` is 18/255, about 7%.
  return (
    <Pressable
      {...focus}
      accessibilityRole="button"
      accessibilityLabel={summary ? `${label}, ${summary}` : label}
      onPress={onPress}
      style={({ pressed }) => [
        styles.tile,
        {
          borderRadius: borderRadius.md,
          borderColor: summary ? `${accent}66` : colors.border,
          backgroundColor: summary ? `${accent}12` : colors.surface,
        },
        pressed && styles.pressed,
        style,
      ]}>
      <View style={[styles.well, { backgroundColor: `${accent}1F`, borderRadius: borderRadius.sm }]}>
        <Icon name={LOG_FIELDS[field].icon} size={18} color={accent} />
      </View>
      <View style={styles.texts}>
        <Text
          numberOfLines={label.includes(' ') ? 2 : 1} // one long word is made smaller, and not broken
          adjustsFontSizeToFit
          minimumFontScale={0.8}
          style={{ fontSize: typography.sizes.sm, fontFamily: typography.fontFamilyBold, fontWeight: '700' }}>
          {label}
        </Text>
        <Text
          variant="caption"
          numberOfLines={1}
          style={!!summary && { color: legibleColor(accent, colors) }}>
          {summary || hint}
        </Text>
      </View>
      <Glyph name={rtlChevronForward(isRTL)} size={12} color={colors.textSecondary} />
    </Pressable>
  );
}

/**
 * `texts` takes the width left between the icon and the chevron, which is what makes long labels
 * shrink or wrap.
 */
const styles = StyleSheet.create({
  tile: { flexDirection: 'row', alignItems: 'center', gap: 6, minHeight: 60, padding: 8, borderWidth: 1 },
  pressed: { opacity: 0.7 },
  well: { width: 30, height: 30, alignItems: 'center', justifyContent: 'center' },
  texts: { flex: 1 },
});
