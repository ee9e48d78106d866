import { Pressable, StyleSheet, View } from 'react-native';

import { useI18nContext } from '@/i18n';
import { DatePicker } from '@/platform/DatePicker';
import { useTheme } from '../theme/ThemeProvider';
import { Text } from './Text';
import { useDatePickerField } from './useDatePickerField';

export interface DatePickerFieldProps {
  /** A calendar day, or empty. */
  value: string | null | undefined;
  onChange: (day: string) => void;
  label?: string;
  placeholder?: string;
  minimumDate?: Date;
  maximumDate?: Date;
}

export function DatePickerField({
  value,
  onChange,
  label,
  placeholder,
  minimumDate,
  maximumDate,
}: DatePickerFieldProps) {
  const { t, locale } = useI18nContext();
  const { theme, colorScheme } = useTheme();
  const { colors, spacing, typography, borderRadius } = theme;
  const { dateValue, showPicker, displayText, handleOpen, handleChange } = useDatePickerField({
    value,
    onChange,
    locale,
  });
  const hint = placeholder ?? t('personalization.addBirthDate');
  const name = label ?? hint;
  const look = {
    borderWidth: 1,
    borderColor: colors.border,
    backgroundColor: colors.surface,
    borderRadius: borderRadius.md,
    padding: 12,
  };

  return (
    <View style={{ gap: spacing.xs }}>
      {label && <Text variant="caption">{label}</Text>}
      <View>
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={name}
          aria-valuetext={displayText}
          onPress={handleOpen}
          style={[styles.field, look]}>
          <Text color={displayText ? 'text' : 'textSecondary'}>{displayText || hint}</Text>
        </Pressable>
        {showPicker && (
          <DatePicker
            value={dateValue}
            minimumDate={minimumDate}
            maximumDate={maximumDate}
            onChange={handleChange}
            accessibilityLabel={name}
            style={{
              ...StyleSheet.absoluteFill,
              ...look,
              colorScheme,
              borderColor: colors.primary,
              color: colors.text,
              fontSize: typography.sizes.md,
            }}
          />
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({ field: { minHeight: 44, justifyContent: 'center' } });
