/*
 * Shows a notice in a tinted box and has it read out when it appears.
 */
import { StyleSheet } from 'react-native';

import { Icon, Row, Text, useTheme } from '@/ui';

/** The good news that a code is on its way. */
export function MailSent({ text }: { text: string }) {
  const { colors, borderRadius } = useTheme().theme;
  // Lets a screen keep this mounted all the time and pass an empty text for no news.
  if (text === '') return null;
  // The 26 is opacity in hex, 38 of 255 or about 15 percent.
  return (
    <Row
      gap="sm"
      style={[styles.box, { backgroundColor: `${colors.success}26`, borderRadius: borderRadius.sm }]}>
      <Icon name="checkmark-circle" size={20} color={colors.success} />
      <Text variant="caption" color="text" accessibilityLiveRegion="polite" style={styles.text}>
        {text}
      </Text>
    </Row>
  );
}

const styles = StyleSheet.create({
  box: { padding: 12 },
  text: { flexShrink: 1 },
});
