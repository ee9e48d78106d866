import { Children, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

/** The places of e-mail and push at the end of every row, one below the other down the whole screen. */
export function Columns({ children }: { children: ReactNode }) {
  return (
    <View style={styles.columns}>
      {Children.map(children, (cell) => (
        <View style={styles.cell}>{cell}</View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  columns: { flexDirection: 'row' },
  cell: { width: 64, alignItems: 'center' },
});
