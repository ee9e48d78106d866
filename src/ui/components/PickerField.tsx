import type { ReactNode, Ref } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import type { DatePickerProps } from '@/platform/datePickerProps';
import { useTheme } from '../theme/ThemeProvider';
import { Stack } from './Stack';
import { Text } from './Text';

interface PickerFieldProps {
  ref?: Ref<View>;
  label?: string;
  /** Shown while there is no value, and the field's name when it has no label. */
  placeholder: string;
  displayText: string;
  onOpen: () => void;
  /** The open picker, which in the browser lies over the field and looks like it. */
  renderPicker: false | ((look: Pick<DatePickerProps, 'accessibilityLabel' | 'style'>) => ReactNode);
}

/** What the date field and the time field look like. */
export function PickerField({
  ref,
  label,
  placeholder,
  displayText,
  onOpen,
  renderPicker,
}: PickerFieldProps) {
  const { theme, colorScheme } = useTheme();
  const { colors, typography, borderRadius } = theme;
  const name = label ?? placeholder;
  const look = {
    borderWidth: 1,
    borderColor: colors.border,
    backgroundColor: colors.surface,
    borderRadius: borderRadius.md,
    padding: 12,
  };

  return (
    <Stack gap="xs">
      {label && <Text variant="caption">{label}</Text>}
      <View>
        <Pressable
          ref={ref}
          accessibilityRole="button"
          accessibilityLabel={name}
          aria-valuetext={displayText}
          onPress={onOpen}
          style={[styles.field, look]}>
          <Text color={displayText ? 'text' : 'textSecondary'}>{displayText || placeholder}</Text>
        </Pressable>
        {renderPicker &&
          renderPicker({
            accessibilityLabel: name,
            style: {
              ...StyleSheet.absoluteFill,
              ...look,
              colorScheme,
              borderColor: colors.primary,
              color: colors.text,
              fontSize: typography.sizes.md,
            },
          })}
      </View>
    </Stack>
  );
}

const styles = StyleSheet.create({ field: { minHeight: 44, justifyContent: 'center' } });
