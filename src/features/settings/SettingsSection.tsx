import type { ReactNode } from 'react';
import { View } from 'react-native';

import { Card, DividedRows, ListGroup, useTheme } from '@/ui';

export interface SectionProps {
  /** In a group, whose card frames it. Else it has a card of its own. */
  bare?: boolean;
}

/** The frame of a section of texts, choices and buttons. */
export function SettingsSection({ bare = false, children }: SectionProps & { children: ReactNode }) {
  const { spacing } = useTheme().theme;
  const inside = { gap: spacing.md };
  if (!bare) return <Card style={inside}>{children}</Card>;
  return (
    <View style={[inside, { paddingHorizontal: spacing.lg, paddingVertical: spacing.md }]}>{children}</View>
  );
}

/** The frame of a section of rows. */
export function SettingsRows({ bare = false, children }: SectionProps & { children: ReactNode }) {
  const Frame = bare ? DividedRows : ListGroup;
  return <Frame>{children}</Frame>;
}
