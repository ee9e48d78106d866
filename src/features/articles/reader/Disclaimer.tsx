/*
 * Folds a text away behind a row that can be tapped. The parent owns the open state and passes it
 * in, and a tap only calls back, so nothing moves unless the parent renders again with a new
 * value.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { useI18nContext } from '@/i18n';
import { Glyph, Text, useTheme } from '@/ui';

interface DisclaimerProps {
  isExpanded: boolean;
  onToggle: () => void;
  children: ReactNode;
}

export function Disclaimer({ isExpanded, onToggle, children }: DisclaimerProps) {
  const { t } = useI18nContext();
  const { colors, spacing, borderRadius } = useTheme().theme;
  // The children are mounted only while it is open, so a folded text costs no Markdown rendering.
  // The chevron and the accessibility state follow the same flag.
  return (
    <View style={{ backgroundColor: colors.surface, borderRadius: borderRadius.md }}>
      <Pressable
        accessibilityRole="button"
        accessibilityState={{ expanded: isExpanded }}
        onPress={onToggle}
        style={[styles.row, { gap: spacing.sm, padding: spacing.md }]}>
        <Glyph name="information-circle-outline" size={18} color={colors.textSecondary} />
        <Text variant="caption" style={styles.label}>
          {t('articles.disclaimerToggle')}
        </Text>
        <Glyph name={isExpanded ? 'chevron-up' : 'chevron-down'} size={16} color={colors.textSecondary} />
      </Pressable>
      {isExpanded && <View style={{ padding: spacing.md, paddingTop: 0 }}>{children}</View>}
    </View>
  );
}

/**
 * The label takes the spare width, which pushes the chevron to the far edge.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 44 },
  label: { flex: 1 },
});
