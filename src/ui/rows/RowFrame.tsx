/*
 * Lays out a row's icon, texts and trailing content in one line and knows nothing of presses. The
 * rows that use it wrap it in their own pressable part and pass their end piece as `children`.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Glyph, type IconName } from '../components/Icon';
import { Row } from '../components/Stack';
import { Text } from '../components/Text';
import { useTheme } from '../theme/ThemeProvider';
import type { ThemeColors } from '../theme/types';

export interface RowFrameProps {
  title: string;
  subtitle?: string;
  icon?: IconName;
  /** Deletes or ends something. */
  isDanger?: boolean;
  /** What stands at the end. */
  children?: ReactNode;
}

/** The inside of every row: an icon, one or two texts, and what stands at the end. */
export function RowFrame({ title, subtitle, icon, isDanger = false, children }: RowFrameProps) {
  const { spacing } = useTheme().theme;
  // Danger colours the title here and the icon in `RowIcon`; the subtitle keeps the look of its
  // caption.
  const color: keyof ThemeColors = isDanger ? 'error' : 'text';
  return (
    <Row gap="md" style={[styles.row, { paddingHorizontal: spacing.lg, paddingVertical: spacing.md }]}>
      {icon && <RowIcon icon={icon} isDanger={isDanger} />}
      <View style={styles.texts}>
        <Text color={color}>{title}</Text>
        {subtitle && <Text variant="caption">{subtitle}</Text>}
      </View>
      {children}
    </Row>
  );
}

function RowIcon({ icon, isDanger }: { icon: IconName; isDanger: boolean }) {
  const { colors } = useTheme().theme;
  return <Glyph name={icon} size={20} color={isDanger ? colors.error : colors.primary} />;
}

/**
 * 52 is a minimum, so longer texts make the row higher. The texts take all the free width, which
 * pushes the children to the end.
 */
const styles = StyleSheet.create({
  row: { minHeight: 52 },
  texts: { flex: 1 },
});
