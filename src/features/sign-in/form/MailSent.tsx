import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet, View } from 'react-native';

import { legibleColor, Text, useTheme } from '@/ui';

/** The good news that a code is on its way. */
export function MailSent({ text }: { text: string }) {
  const { colors, borderRadius } = useTheme().theme;
  if (text === '') return null;
  return (
    <View style={[styles.box, { backgroundColor: `${colors.success}26`, borderRadius: borderRadius.sm }]}>
      <Ionicons name="checkmark-circle" size={20} color={legibleColor(colors.success, colors)} />
      <Text variant="caption" color="text" accessibilityLiveRegion="polite" style={styles.text}>
        {text}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { flexDirection: 'row', alignItems: 'center', gap: 8, padding: 12 },
  text: { flexShrink: 1 },
});
