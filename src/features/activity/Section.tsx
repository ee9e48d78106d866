import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { Row, Stack, Text } from '@/ui';

interface SectionProps {
  title: string;
  /** Stands at the end of the title's line. */
  detail?: ReactNode;
  children: ReactNode;
}

/** A part of the Activity screen under its title. */
export function Section({ title, detail, children }: SectionProps) {
  return (
    <Stack gap="md">
      <Row gap="sm">
        <Text variant="subheading" accessibilityRole="header" style={styles.title}>
          {title}
        </Text>
        {detail}
      </Row>
      {children}
    </Stack>
  );
}

const styles = StyleSheet.create({
  title: { flex: 1 },
});
