import { Children, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { AnimatedSection, ANIMATION, useTheme } from '@/ui';

interface CardGridProps {
  children: ReactNode;
  /** The cards enter one after the other. */
  animated?: boolean;
}

/** Cards below each other, and beside each other where the screen has room for two charts. */
export function CardGrid({ children, animated = false }: CardGridProps) {
  const { spacing } = useTheme().theme;
  return (
    <View style={[styles.grid, { gap: spacing.md }]}>
      {Children.toArray(children).map((card, place) =>
        // by their place: a card that moves up as another is hidden doesn't enter again
        animated ? (
          <AnimatedSection key={place} delay={place * ANIMATION.entrance.staggerDelay} style={styles.cell}>
            {card}
          </AnimatedSection>
        ) : (
          <View key={place} style={styles.cell}>
            {card}
          </View>
        ),
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap' },
  cell: { flexBasis: 320, flexGrow: 1, flexShrink: 1 },
});
