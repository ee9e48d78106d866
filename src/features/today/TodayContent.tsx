import { startTransition, useEffect, useState } from 'react';
import { View } from 'react-native';

import { AnimatedSection, Place, useReaderStops, useTheme } from '@/ui';
import { NoCycleCard } from './cycle/NoCycleCard';
import { StartCycleModal } from './cycle/StartCycleModal';
import { TODAY_CARDS } from './todayCards';
import { TodayPlaceholder } from './TodayPlaceholder';
import { useTodayContent } from './useTodayContent';
import { useTodayFeatures } from './useTodayFeatures';

/** One card enters after the other. */
const DELAY_STEP_MS = 50;

/** The cards of the Today tab. Which and in what order: see `TODAY_CARDS`. */
export function TodayContent() {
  const { theme } = useTheme();
  const features = useTodayFeatures();
  const content = useTodayContent();
  const shownCards = useFirstCards(!content.isLoading);
  const reader = useReaderStops();

  if (content.isLoading) return <TodayPlaceholder />;
  if (content.hasNoCycle) return <NoCycleCard theme={theme} />;

  const today = { ...content, features, theme, reader };
  const cards = TODAY_CARDS.filter(({ isFor }) => isFor(today));
  return (
    <View>
      {cards.slice(0, shownCards).map(({ key, isSeldom, isMixed, isPartial, render }, place) => (
        <AnimatedSection key={key} delay={place * DELAY_STEP_MS}>
          <Place
            name={`today ${key}`}
            isSeldom={isSeldom}
            isMixed={isMixed}
            isPartial={isPartial?.(today)}
            style={{ gap: theme.spacing.md }}>
            {render(today)}
            <View /* keeps the gap below a card, and none below a place without one */ />
          </Place>
        </AnimatedSection>
      ))}
      {content.showStartCycleModal && (
        <StartCycleModal visible onClose={content.handleCloseStartCycleModal} />
      )}
    </View>
  );
}

const FIRST_CARDS = 2;

/** What she opens the app for is there at once. The rest, most of it below the edge, follows in the next moment. */
function useFirstCards(hasLoaded: boolean): number {
  const [isComplete, setIsComplete] = useState(false);
  useEffect(() => {
    if (!hasLoaded) return;
    const frame = requestAnimationFrame(() => startTransition(() => setIsComplete(true)));
    return () => cancelAnimationFrame(frame);
  }, [hasLoaded]);
  return isComplete ? Infinity : FIRST_CARDS;
}
