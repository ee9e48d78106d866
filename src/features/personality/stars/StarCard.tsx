/*
 * Frames the content it is given in a card with a thin border and a title that screen readers meet
 * as a heading.
 */
import type { ReactNode } from 'react';

import { blendColors, Card, Text, useTheme, withOpacity } from '@/ui';

/** Tinted, so that play is never taken for medicine. */
export function StarCard({ title, children }: { title: string; children: ReactNode }) {
  const { colors, spacing } = useTheme().theme;
  // The fill mixes 4 percent of the accent into the surface colour, while the border is the accent
  // alone at an opacity of 0.19.
  const { discoveryAccent, surfaceElevated } = colors;
  return (
    <Card
      style={{
        gap: spacing.sm,
        borderWidth: 1,
        borderColor: withOpacity(discoveryAccent, 0.19),
        backgroundColor: blendColors({ base: surfaceElevated, overlay: discoveryAccent, ratio: 0.04 }),
      }}>
      <Text variant="subheading" accessibilityRole="header">
        {title}
      </Text>
      {children}
    </Card>
  );
}
