import type { ReactNode } from 'react';
import { PixelRatio, StyleSheet, type ViewStyle } from 'react-native';

import { Row } from '@/ui';

/** Tiles in rows. What is left of the last row goes to its tiles. */
export function TileGrid({ children }: { children: ReactNode }) {
  return (
    <Row gap="sm" wrap>
      {children}
    </Row>
  );
}

const styles = StyleSheet.create({
  half: { flexBasis: '46%', flexGrow: 1 },
});

export const halfOfRow = styles.half;

/** She reads large letters: half as many words fit into a row. */
export const hasLargeText = () => PixelRatio.getFontScale() >= 1.3;

const ICON_AND_PADDING = 34;
const LETTER_WIDTH = 6.2;
const MAX_WORD_LENGTH = 16;

/** A tile's share of a row of three, or of two where the longest word of all labels would not fit. */
export function thirdOfRow(labels: string[]): ViewStyle {
  const longest = Math.max(...labels.flatMap((label) => label.split(' ')).map((word) => word.length));
  const word = Math.min(longest, MAX_WORD_LENGTH) * LETTER_WIDTH * PixelRatio.getFontScale();
  return { flexBasis: '30%', flexGrow: 1, minWidth: ICON_AND_PADDING + word };
}
