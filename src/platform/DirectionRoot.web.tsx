import { useEffect } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';

import type { DirectionRootProps } from './directionRootProps';
import { layoutDirection } from './layoutDirection';

/** In the browser "start" and "end" mean what the nearest `dir` says. */
export function DirectionRoot({ locale, children }: DirectionRootProps) {
  useEffect(() => {
    document.documentElement.lang = locale; // a Turkish i gets its dot also in capitals
  }, [locale]);

  const direction = { dir: layoutDirection.isRTL() ? 'rtl' : 'ltr' } as ViewProps;
  return (
    <View {...direction} style={styles.fill}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
