import { createContext, useCallback, useRef } from 'react';
import type {
  LayoutChangeEvent,
  NativeScrollEvent,
  NativeSyntheticEvent,
  ScrollView,
  View,
} from 'react-native';

/** How much of a field must be in view for her to see that it has opened. */
const MIN_VISIBLE_HEIGHT = 120;
const MARGIN = 12;

/** Brings a small piece of the form into view as a whole, right above the save button if it was below it. */
export const RevealPieceContext = createContext<(piece: View) => void>(() => {});

/** Scrolls to a field that has opened out of her sight, and leaves everything in its place otherwise. */
export function useReveal() {
  const scroll = useRef<ScrollView>(null);
  const view = useRef({ top: 0, height: 0 });

  const reveal = useCallback((top: number) => {
    const { top: upper, height } = view.current;
    const isInSight = top >= upper && top + MIN_VISIBLE_HEIGHT <= upper + height;
    if (!isInSight) scroll.current?.scrollTo({ y: Math.max(top - MARGIN, 0), animated: true });
  }, []);

  const revealPiece = useCallback((piece: View) => {
    scroll.current?.getNativeScrollRef()?.measureInWindow((_left, top, _width, height) =>
      piece.measureInWindow((_pieceLeft, pieceTop, _pieceWidth, pieceHeight) => {
        const hidden = pieceTop + pieceHeight + MARGIN - (top + height);
        if (hidden > 0) scroll.current?.scrollTo({ y: view.current.top + hidden, animated: true });
      }),
    );
  }, []);

  return {
    reveal,
    revealPiece,
    scrollProps: {
      ref: scroll,
      scrollEventThrottle: 100,
      onLayout: ({ nativeEvent }: LayoutChangeEvent) => {
        view.current.height = nativeEvent.layout.height;
      },
      onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
        view.current.top = nativeEvent.contentOffset.y;
      },
    },
  };
}
