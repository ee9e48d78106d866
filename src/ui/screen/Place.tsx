import { createContext, useContext, useLayoutEffect, useReducer } from 'react';
import { StyleSheet, View, type LayoutChangeEvent, type ViewProps, type ViewStyle } from 'react-native';

import { lastTime } from '@/platform/lastTime';

export interface PlaceProps extends ViewProps {
  /** Different for each place of the app. Its height is remembered under it. */
  name: string;
  /** Most people have nothing there: until it is known that she has, it takes no room. */
  isSeldom?: boolean;
  /** Some of it can be known while the rest still loads. It may have grown since last time, and must not be cut. */
  isMixed?: boolean;
  /** Something of it is still missing, and no `Skeleton` says so. */
  isPartial?: boolean;
}

/**
 * A part of a screen that loads by itself. While a `Skeleton` stands in for any of it, the place is as high as the part was
 * last time, so that she sees at once what is known, and nothing moves when the rest arrives. One that had nothing to show
 * takes no room until it has.
 */
export function Place({
  name,
  isSeldom = false,
  isMixed = false,
  isPartial = false,
  style,
  ...rest
}: PlaceProps) {
  const [standIns, count] = useReducer((sum: number, change: number) => sum + change, 0);
  const isWaiting = isPartial || standIns > 0;

  const key = `height of ${name}`;
  const height = lastTime.get(key) ?? (isSeldom ? 0 : undefined);
  const asLastTime =
    height === 0
      ? styles.nothing
      : height !== undefined && (isMixed ? { minHeight: height } : [styles.cut, { height }]);
  const remember = ({ nativeEvent }: LayoutChangeEvent) => {
    const { width, height } = nativeEvent.layout;
    const isHidden = width === 0; // below another screen: it has no size there
    if (!isWaiting && !isHidden) lastTime.set(key, Math.round(height));
  };
  return (
    <PlaceContext value={count}>
      <FixedContext value={isWaiting && !!height && !isMixed}>
        <View {...rest} onLayout={remember} style={[style, isWaiting && asLastTime]} />
      </FixedContext>
    </PlaceContext>
  );
}

const PlaceContext = createContext<(change: number) => void>(() => {});
const FixedContext = createContext(false);

/** A card that stands in for another fills its place: it ends where the other will, with all its corners. */
export const useFill = (): ViewStyle | false => useContext(FixedContext) && styles.fill;

/** Tells the place that something of it is still missing. */
export function useStandIn(): void {
  const count = useContext(PlaceContext);
  useLayoutEffect(() => {
    count(1);
    return () => count(-1);
  }, [count]);
}

const styles = StyleSheet.create({
  nothing: { display: 'none' },
  cut: { overflow: 'hidden' },
  fill: { flexGrow: 1, flexShrink: 1, minHeight: 0, overflow: 'hidden' },
});
