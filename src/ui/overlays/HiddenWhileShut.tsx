import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { useIsShut } from '@/platform/shut';
import { UNSEEN } from '@/platform/unseen';

/** Keeps its children as they are. Nobody can see, press or read them before the app opens again. */
export function HiddenWhileShut({ children }: { children: ReactNode }) {
  const isShut = useIsShut();
  return (
    // One view for good: the phone would build all that lies in it anew if the view came and went.
    <View collapsable={false} aria-hidden={isShut} style={[styles.fill, isShut && UNSEEN]}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
