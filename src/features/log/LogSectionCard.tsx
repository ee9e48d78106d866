/*
 * Draws the card around an open field: a tinted well with the field's icon, its title as a
 * heading, and the field's controls below. The icon comes from LOG_FIELDS, the colour from the
 * caller or else from the field.
 */
import type { LogFieldName } from '@ambrel/domain';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icon, Row, Stack, Text, useTheme, type ReaderFocus } from '@/ui';
import { getFieldAccent, LOG_FIELDS } from './logFields';

interface LogSectionCardProps {
  field: LogFieldName;
  title: string;
  /** Six hex digits; the field's own colour without one. */
  accentColor?: string;
  /** For its heading. */
  focus?: ReaderFocus;
  children?: ReactNode;
}

/** The frame of an open field. */
export function LogSectionCard({ field, title, accentColor, focus, children }: LogSectionCardProps) {
  const { theme } = useTheme();
  const { colors, spacing, typography, borderRadius } = theme;
  // The well appends 1F to this value as its opacity, 31/255 or about 12%. That works only on six
  // hex digits: #AA3366 becomes #AA33661F, while a short or named colour would make an invalid
  // one.
  const accent = accentColor ?? getFieldAccent({ field, theme });
  // The focus props are spread before accessibilityRole, so the title stays a header whatever they
  // hold.
  return (
    <Stack
      gap="md"
      style={[
        styles.card,
        {
          backgroundColor: colors.surface,
          borderColor: colors.border,
          borderRadius: borderRadius.lg,
          padding: spacing.md,
        },
      ]}>
      <Row gap="sm" style={styles.header}>
        <View style={[styles.well, { backgroundColor: `${accent}1F`, borderRadius: borderRadius.md }]}>
          <Icon name={LOG_FIELDS[field].icon} size={20} color={accent} />
        </View>
        <Text
          {...focus}
          accessibilityRole="header"
          style={[styles.title, { fontFamily: typography.fontFamilyBold, fontSize: typography.sizes.md }]}>
          {title}
        </Text>
      </Row>
      {children}
    </Stack>
  );
}

/**
 * The header keeps a height of 44 around the 36 of the well. The title's margin is at the end and
 * not the right, so it changes sides in languages written from right to left.
 */
const styles = StyleSheet.create({
  card: { borderWidth: 1 },
  header: { minHeight: 44 },
  well: { width: 36, height: 36, alignItems: 'center', justifyContent: 'center' },
  title: { flex: 1, fontWeight: '600', marginEnd: 40 }, // room for the button that closes the field
});
