import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { Place, Row, Text, useTheme } from '@/ui';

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
    <Place name={`activity ${title}`} style={{ gap: spacing.md }}>
      <Row gap="sm">
        <Text variant="subheading" accessibilityRole="header" style={styles.title}>
          {title}
        </Text>
        {detail}
      </Row>
      {children}
    </Place>
  );
}

const styles = StyleSheet.create({
  title: { flex: 1 },
});
