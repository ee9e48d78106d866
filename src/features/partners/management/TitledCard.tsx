/*
 * Frames its children as a card with a heading for screen readers and an optional caption, which a
 * negative margin pulls closer to the heading than the card's usual gap.
 */
import type { ReactNode } from 'react';

import { Card, Text, useTheme } from '@/ui';

interface TitledCardProps {
  title: string;
  text?: string;
  children: ReactNode;
}

export function TitledCard({ title, text, children }: TitledCardProps) {
  const { spacing } = useTheme().theme;
  return (
    <Card style={{ gap: spacing.lg }}>
      <Text variant="subheading" accessibilityRole="header">
        {title}
      </Text>
      {text && (
        <Text variant="caption" style={{ marginTop: -spacing.md }}>
          {text}
        </Text>
      )}
      {children}
    </Card>
  );
}
