import { Children, Fragment, isValidElement, type ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { Card } from '../components/Card';
import { Divider } from '../components/Divider';
import { Row } from '../components/Stack';
import { Text } from '../components/Text';
import { Place } from '../screen/Place';
import { useTheme } from '../theme/ThemeProvider';

interface ListGroupProps {
  title?: string;
  /** Stands at the end of the title's line. */
  detail?: string;
  /**
   * Rows, or sections of rows, with a hairline between each two. What is not shown must not be here: a component that
   * renders nothing still leaves its hairline.
   */
  children: ReactNode;
}

/** Rows that belong together, in one card under a title. Without any child there is nothing at all. */
export function ListGroup({ title, detail, children }: ListGroupProps) {
  const { spacing } = useTheme().theme;
  if (Children.toArray(children).length === 0) return null;

  const card = (
    <Card style={[styles.card, !!title && styles.rest]}>
      <DividedRows>{children}</DividedRows>
    </Card>
  );
  if (!title) return card;
  return (
    <Place name={title} isMixed style={{ gap: spacing.sm }}>
      <Row gap="sm" style={{ marginHorizontal: spacing.xs }}>
        <Text variant="label" accessibilityRole="header" color="textSecondary" style={styles.words}>
          {title}
        </Text>
        {detail && <Text variant="caption">{detail}</Text>}
      </Row>
      {card}
    </Place>
  );
}

/**
 * Rows with a hairline between each two: those of a group, or of one section in it. A row with a key of its own stays the
 * same one when it moves to another place.
 */
export function DividedRows({ children }: { children: ReactNode }) {
  return Children.toArray(children).map((row, index) => (
    <Fragment key={isValidElement(row) ? row.key : index}>
      {index > 0 && <Divider />}
      {row}
    </Fragment>
  ));
}

const styles = StyleSheet.create({
  words: { flex: 1 },
  card: { padding: 0 },
  rest: { flexGrow: 1 }, // of the place, while some of it loads
});
