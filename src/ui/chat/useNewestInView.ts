import { useEffect, useRef } from 'react';
import type { FlatList, NativeScrollEvent, NativeSyntheticEvent } from 'react-native';

const NEAR = 40;
/** Lower than any chat reaches: the list stops at its end. By itself it only guesses how high its last message is. */
const END = { offset: 1_000_000, animated: false };

/**
 * For the list of a chat: spread what it answers over the list. It stays at the end while its messages get their height,
 * until she goes back to read, and moves there whenever something new has come.
 */
export function useNewestInView(count: number) {
  const list = useRef<FlatList>(null);
  const isReadingBack = useRef(false);
  const lastPlace = useRef(0);
  const stayAtEnd = () => {
    if (!isReadingBack.current) list.current?.scrollToOffset(END);
  };
  useEffect(() => {
    isReadingBack.current = false;
    list.current?.scrollToOffset(END);
  }, [count]);

  return {
    ref: list,
    onContentSizeChange: stayAtEnd,
    onLayout: stayAtEnd, // the keyboard takes room from it
    onScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
      const { contentOffset, contentSize, layoutMeasurement } = nativeEvent;
      const isAtEnd = contentOffset.y + layoutMeasurement.height >= contentSize.height - NEAR;
      if (isAtEnd) isReadingBack.current = false;
      else if (contentOffset.y < lastPlace.current) isReadingBack.current = true;
      lastPlace.current = contentOffset.y;
    },
  };
}
