/*
 * Sets a partner's name and an optional detail on one line, with a chevron at the end.
 */
import { StyleSheet } from 'react-native';

import { ForwardChevron, Row, Text } from '@/ui';

interface PartnerTitleProps {
  name: string;
  /** Stays whole where a long name is cut. */
  detail?: string | false;
}

export function PartnerTitle({ name, detail }: PartnerTitleProps) {
  return (
    <Row gap="sm">
      <Row gap="xs" align="stretch" style={styles.texts}>
        <Text numberOfLines={1} style={styles.name}>
          {name}
        </Text>
        {detail && <Text>· {detail}</Text>}
      </Row>
      <ForwardChevron />
    </Row>
  );
}

/**
 * The texts take the room beside the chevron. Only the name may shrink, so the detail keeps its
 * width.
 */
const styles = StyleSheet.create({
  texts: { flex: 1 },
  name: { flexShrink: 1, fontWeight: '700' },
});
