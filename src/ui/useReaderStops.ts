import { useNavigation } from 'expo-router';
import { useEffect, useRef } from 'react';
import type { HostInstance } from 'react-native';

import { moveReaderTo } from '@/platform/readerFocus';
import type { ReaderFocus } from './useReaderFocus';

/** Later she has gone on by herself: taken to another dose, she would tick off the wrong one. */
const PATIENCE_MS = 1000;

export type ReaderStops = ReturnType<typeof useReaderStops>;

const noPress = () => ({ stops: [] as string[], time: 0 });

/** On whichever card: a late answer to an earlier one doesn't take her away from where she has gone on since. */
let lastPress = noPress();

/**
 * For what leaves once she has answered it, such as a dose that is taken. When it does soon after her press, a screen reader
 * goes on at the next stop, or at what has come in its place. What she answers elsewhere leaves the reader alone.
 */
export function useReaderStops() {
  const navigation = useNavigation();
  const places = useRef(new Map<string, HostInstance>()); // from top to bottom: every render hands them in anew
  const press = useRef(noPress());
  const cancelMove = useRef(() => {});

  useEffect(() => () => cancelMove.current(), []);
  useEffect(() => {
    const [pressed, ...others] = press.current.stops;
    if (press.current !== lastPress || pressed === undefined || places.current.has(pressed)) return;
    const next = [...others, ...places.current.keys()].find((stop) => places.current.has(stop));
    if (next === undefined) return; // it is still to come
    press.current.stops = [];
    const isThere = navigation.isFocused() && Date.now() - press.current.time < PATIENCE_MS;
    if (isThere) cancelMove.current = moveReaderTo(places.current.get(next)!);
  });

  return {
    /** For the element at which the reader can go on. */
    at: (stop: string): ReaderFocus => ({
      ref: (place) => void (place ? places.current.set(stop, place) : places.current.delete(stop)),
      accessible: true,
    }),
    /** For the press that may take this stop away. */
    leaving: (stop: string, handlePress: () => unknown) => () => {
      const stops = [...places.current.keys()];
      const place = stops.indexOf(stop);
      press.current = lastPress = {
        stops: [...stops.slice(place), ...stops.slice(0, place).reverse()],
        time: Date.now(),
      };
      handlePress();
    },
  };
}
