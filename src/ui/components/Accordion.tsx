/*
 * Shows a pressable title row and, while expanded, the children beneath it. The open state lives
 * here alone: the caller chooses how it starts but isn't told when it changes. A press prepares an
 * animation and flips the state, and the next render mounts or removes the children.
 */
import { useState, type ReactNode } from 'react';
import { LayoutAnimation, Pressable, StyleSheet, View } from 'react-native';

import { useTheme } from '../theme/ThemeProvider';
import { Text } from './Text';

interface AccordionProps {
  title: string;
  children?: ReactNode;
  /**
   * Read on the first render only: a later change neither opens nor closes the box.
   */
  defaultExpanded?: boolean;
}

/** A titled box that folds open. What is typed into it is gone once it is closed. */
export function Accordion({ title, children, defaultExpanded = false }: AccordionProps) {
  const { colors, spacing, typography, borderRadius } = useTheme().theme;
  const [isExpanded, setIsExpanded] = useState(defaultExpanded);

  const toggle = () => {
    // This animates the next layout, so it has to be set up before the state change causes one.
    // Called after that layout, it would leave the content to jump in or out.
    LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
    setIsExpanded(!isExpanded);
  };

  return (
    <View
      style={[
        styles.box,
        { backgroundColor: colors.surface, borderColor: colors.border, borderRadius: borderRadius.md },
      ]}>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={title}
        aria-expanded={isExpanded}
        onPress={toggle}
        style={[styles.header, { padding: spacing.md }]}>
        <Text
          numberOfLines={1}
          style={[styles.title, { fontFamily: typography.fontFamilyBold, fontSize: typography.sizes.md }]}>
          {title}
        </Text>
        <Text color="textSecondary" style={styles.chevron}>
          {isExpanded ? '▴' : '▾'}
        </Text>
      </Pressable>
      {isExpanded && (
        <View style={{ paddingHorizontal: spacing.md, paddingBottom: spacing.md }}>{children}</View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { borderWidth: 1, overflow: 'hidden' },
  header: { flexDirection: 'row', alignItems: 'center', minHeight: 48 },
  title: { flex: 1, fontWeight: '600', marginEnd: 8 },
  chevron: { fontSize: 16 },
});
