import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Text, useTheme } from '@/ui';

interface SectionProps {
  title: string;
  /** Stands at the end of the title's line. */
  detail?: ReactNode;
  children: ReactNode;
}

/** A part of the Activity screen under its title. */
export function Section({ title, detail, children }: SectionProps) {
  const { spacing } = useTheme().theme;
  return (
    <View style={{ gap: spacing.md }}>
      <View style={[styles.header, { gap: spacing.sm }]}>
        <Text variant="subheading" accessibilityRole="header" style={styles.title}>
          {title}
        </Text>
        {detail}
      </View>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center' },
  title: { flex: 1 },
});
