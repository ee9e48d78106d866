import { useEffect, useRef } from 'react';
import type { FlatList } from 'react-native';

/** For the list of a chat: moves to its end whenever something new has come, once that is laid out. */
export function useNewestInView(count: number) {
  const list = useRef<FlatList>(null);
  useEffect(() => {
    if (count === 0) return;
    const timer = setTimeout(() => list.current?.scrollToEnd({ animated: true }), 100);
    return () => clearTimeout(timer);
  }, [count]);
  return list;
}
