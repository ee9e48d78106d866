import { Children, isValidElement, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { AnimatedSection, ANIMATION, Place, Row } from '@/ui';

interface CardGridProps {
  /** The cards, each with a key. */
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
          <Place name={`trends ${isValidElement(card) && card.key}`} style={styles.card}>
            {card}
          </Place>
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
  card: { flexGrow: 1 }, // as high as one beside it
});
