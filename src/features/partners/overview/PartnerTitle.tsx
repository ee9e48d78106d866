import { StyleSheet, View } from 'react-native';

import { ForwardChevron, Text } from '@/ui';

interface PartnerTitleProps {
  name: string;
  /** Stays whole where a long name is cut. */
  detail?: string | false;
}

export function PartnerTitle({ name, detail }: PartnerTitleProps) {
  return (
    <View style={styles.row}>
      <View style={styles.texts}>
        <Text numberOfLines={1} style={styles.name}>
          {name}
        </Text>
        {detail && <Text>· {detail}</Text>}
      </View>
      <ForwardChevron />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  texts: { flex: 1, flexDirection: 'row', gap: 4 },
  name: { flexShrink: 1, fontWeight: '700' },
});
