/*
 * Shows a text in a tinted box beside an icon, with room for a title above it and other content
 * below. The tone picks a theme colour and a default icon from one table, and that colour paints
 * both the icon and, much thinner, the background.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { useTheme } from '../theme/ThemeProvider';
import type { ThemeColors } from '../theme/types';
import { Icon, type IconName } from './Icon';
import { Row, Stack } from './Stack';
import { Text } from './Text';

/**
 * The keys are the tones a caller can pass, so a new entry is a new tone at once. The satisfies
 * check holds each entry to a real theme colour and icon without widening the keys to plain
 * strings.
 */
const tones = {
  info: { color: 'primary', icon: 'information-circle' },
  success: { color: 'success', icon: 'checkmark-circle' },
  warning: { color: 'warning', icon: 'warning' },
  danger: { color: 'error', icon: 'alert-circle' },
} satisfies Record<string, { color: keyof ThemeColors; icon: IconName }>;

interface NoticeProps {
  text: string;
  title?: string;
  tone?: keyof typeof tones;
  /**
   * Replaces the tone's icon but keeps its colour.
   */
  icon?: IconName;
  /** A small button that follows from what is said. */
  children?: ReactNode;
}

/** Something she should know about what stands beside it. The icon carries the tone. */
export function Notice({ text, title, tone = 'info', icon, children }: NoticeProps) {
  const { colors, spacing, borderRadius } = useTheme().theme;
  // The tint below uses this colour unchanged, with 1F as its alpha, about 12 percent, so it must
  // be six-digit hex. Icon may deepen its own copy.
  const color = colors[tones[tone].color];
  return (
    <Row
      gap="sm"
      align="flex-start"
      style={{ padding: spacing.md, backgroundColor: `${color}1F`, borderRadius: borderRadius.md }}>
      <Icon name={icon ?? tones[tone].icon} size={20} color={color} />
      <Stack gap="xs" style={styles.texts}>
        {title && <Text style={styles.title}>{title}</Text>}
        <Text variant="caption" color="text" accessibilityLiveRegion="polite">
          {text}
        </Text>
        {children}
      </Stack>
    </Row>
  );
}

const styles = StyleSheet.create({
  texts: { flex: 1, alignItems: 'flex-start' },
  title: { fontWeight: '600' },
});
