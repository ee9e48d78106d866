import { Children, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { AnimatedSection, ANIMATION, Row } from '@/ui';

interface CardGridProps {
  children: ReactNode;
  /** They enter one after the other. */
  animated?: boolean;
}

/** Cards below each other, and beside each other where the screen has room for two charts. */
export function CardGrid({ children, animated = false }: CardGridProps) {
  return (
    <Row gap="md" wrap>
      {Children.toArray(children).map((card, place) => (
        // by their place: a card that moves up as another is hidden doesn't enter again
        <Cell key={place} delay={animated ? place * ANIMATION.entrance.staggerDelay : undefined}>
          {card}
        </Cell>
      ))}
    </Row>
  );
}

function Cell({ delay, children }: { delay: number | undefined; children: ReactNode }) {
  if (delay === undefined) return <View style={styles.cell}>{children}</View>;
  return (
    <AnimatedSection delay={delay} style={styles.cell}>
      {children}
    </AnimatedSection>
  );
}

const styles = StyleSheet.create({
  cell: { flexBasis: 320, flexGrow: 1, flexShrink: 1 },
});
