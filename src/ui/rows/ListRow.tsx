import type { ReactNode, Ref } from 'react';
import { ActivityIndicator, Pressable, StyleSheet, type View } from 'react-native';

import { ForwardChevron } from '../components/ForwardChevron';
import { Text } from '../components/Text';
import { useTheme } from '../theme/ThemeProvider';
import { RowFrame, type RowFrameProps } from './RowFrame';

interface ListRowProps extends Omit<RowFrameProps, 'children'> {
  /** Of a pressable one. */
  ref?: Ref<View>;
  /** What is chosen or stored at present. */
  value?: string;
  onPress?: () => void;
  /** Takes the place of the chevron that a pressable row has. Null for a row that opens nothing. */
  trailing?: ReactNode;
  disabled?: boolean;
  /** What the press has started is still under way. */
  loading?: boolean;
  /** Of a row that folds open. */
  isExpanded?: boolean;
  /** Where the texts alone don't say it. What it leaves out of them is the hint. */
  accessibilityLabel?: string;
}

/** A line of a `ListGroup`, or of a list: says something, and leads further when it is pressable. */
export function ListRow({
  ref,
  value,
  onPress,
  trailing,
  disabled = false,
  loading = false,
  isExpanded,
  accessibilityLabel,
  ...frame
}: ListRowProps) {
  const { colors } = useTheme().theme;
  const end = loading ? (
    <ActivityIndicator size="small" color={colors.primary} />
  ) : (
    (trailing ?? (onPress && trailing !== null && <ForwardChevron />))
  );
  const content = (
    <RowFrame {...frame}>
      {value !== undefined && (
        <Text variant="caption" style={styles.value}>
          {value}
        </Text>
      )}
      {end}
    </RowFrame>
  );
  if (!onPress) return content;

  const isInactive = disabled || loading;
  const texts = [frame.title, frame.subtitle, value].flatMap((text) => text || []);
  const label = accessibilityLabel ?? texts.join(', ');
  return (
    <Pressable
      ref={ref}
      accessibilityRole="button"
      accessibilityLabel={label}
      accessibilityHint={texts.filter((text) => !label.includes(text)).join(', ') || undefined}
      accessibilityState={{ disabled: isInactive, busy: loading }}
      aria-expanded={isExpanded}
      disabled={isInactive}
      onPress={onPress}
      style={({ pressed }) => [pressed && styles.pressed, disabled && styles.disabled]}>
      {content}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  value: { flexShrink: 1, maxWidth: '50%' },
  pressed: { opacity: 0.6 },
  disabled: { opacity: 0.4 },
});
