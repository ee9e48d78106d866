import { useRouter } from 'expo-router';
import { useEffect, useRef } from 'react';
import type { LayoutChangeEvent, ScrollView } from 'react-native';

import { useRouteParams } from '@/ui';

const TICK_MS = 100;
const MAX_TICKS = 21;
const MARGIN = 16;

/**
 * Another screen can send her to the group "You". It is scrolled to once, as soon as it has its place: the groups above
 * it may still be loading. The group has to report its layout from the top level of the scrolled content.
 */
export function useScrollToYou() {
  const router = useRouter();
  const { scrollTo } = useRouteParams<'scrollTo'>();
  const scrollViewRef = useRef<ScrollView>(null);
  const top = useRef(0);

  useEffect(() => {
    if (scrollTo !== 'personalization') return;
    let ticks = 0;
    const ticker = setInterval(() => {
      ticks += 1;
      if (top.current > 0) {
        scrollViewRef.current?.scrollTo({ y: top.current - MARGIN, animated: true });
        router.setParams({ scrollTo: '' });
      }
      if (top.current > 0 || ticks >= MAX_TICKS) clearInterval(ticker);
    }, TICK_MS);
    return () => clearInterval(ticker);
  }, [scrollTo, router]);

  const handleYouLayout = ({ nativeEvent }: LayoutChangeEvent) => {
    top.current = nativeEvent.layout.y;
  };
  return { scrollViewRef, handleYouLayout };
}
