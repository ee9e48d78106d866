import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';

import { layoutDirection } from './layoutDirection';

/** In the browser "start" and "end" mean what the nearest `dir` says. */
export function DirectionRoot({ children }: { children: ReactNode }) {
  const direction = { dir: layoutDirection.isRTL() ? 'rtl' : 'ltr' } as ViewProps;
  return (
    <View {...direction} style={styles.fill}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
