import {
  Children,
  createContext,
  useCallback,
  useContext,
  useLayoutEffect,
  useState,
  type ReactNode,
} from 'react';
import { StyleSheet, View } from 'react-native';

import { AnimatedSection, ANIMATION, Row } from '@/ui';

interface CardGridProps {
  children: ReactNode;
  /** The cards enter one after the other. */
  animated?: boolean;
}

/**
 * Cards below each other, and beside each other where the screen has room for two charts. How high a card is shows only when
 * its records are there, so each waits out of sight for those before it: nothing that she reads or presses moves.
 */
export function CardGrid({ children, animated = false }: CardGridProps) {
  const [settled, setSettled] = useState<readonly number[]>([]);
  const onSettled = useCallback((place: number) => setSettled((others) => [...others, place]), []);
  let firstUnsettled = 0;
  while (settled.includes(firstUnsettled)) firstUnsettled += 1;

  return (
    <Row gap="md" wrap>
      {Children.toArray(children).map((card, place) => (
        // by their place: a card that moves up as another is hidden doesn't enter again
        <Cell
          key={place}
          place={place}
          isHeld={place > firstUnsettled}
          onSettled={onSettled}
          animated={animated}>
          {card}
        </Cell>
      ))}
    </Row>
  );
}

interface CellProps extends Required<CardGridProps> {
  place: number;
  isHeld: boolean;
  onSettled: (place: number) => void;
}

function Cell({ place, isHeld, onSettled, animated, children }: CellProps) {
  const reportSettled = useCallback(() => onSettled(place), [onSettled, place]);
  const card = <CellContext value={reportSettled}>{children}</CellContext>;
  if (!animated) return <View style={[styles.cell, isHeld && styles.unseen]}>{card}</View>;
  return (
    <AnimatedSection delay={place * ANIMATION.entrance.staggerDelay} isHeld={isHeld} style={styles.cell}>
      {card}
    </AnimatedSection>
  );
}

const CellContext = createContext(() => {});

/** A card tells its grid that it has its height. */
export function useSettled(isSettled: boolean): void {
  const reportSettled = useContext(CellContext);
  useLayoutEffect(() => {
    if (isSettled) reportSettled();
  }, [isSettled, reportSettled]);
}

const styles = StyleSheet.create({
  cell: { flexBasis: 320, flexGrow: 1, flexShrink: 1 },
  unseen: { opacity: 0 },
});
