import { Children, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Row } from '@/ui';

/** The places of e-mail and push at the end of every row, one below the other down the whole screen. */
export function Columns({ children }: { children: ReactNode }) {
  return (
    <Row align="stretch">
      {Children.map(children, (cell) => (
        <View style={styles.cell}>{cell}</View>
      ))}
    </Row>
  );
}

const styles = StyleSheet.create({
  cell: { width: 64, alignItems: 'center' },
});
