import { Pressable, StyleSheet } from 'react-native';

import { useI18nContext } from '@/i18n';
import { Glyph, Text, ToggleLine, ToggleMark, useTheme } from '@/ui';
import { useLogFormFields, useLogFormValue } from '../form/LogFormContext';

// The bleeding section and the period hero both ask for the flow first, then one of these two questions.

/** Once she has chosen a flow: did her period start on this day? */
export function PeriodStartSwitch({ label }: { label: string }) {
  const { spacing } = useTheme().theme;
  const isPeriodStart = useLogFormValue((form) => form.isPeriodStart);
  const { setIsPeriodStart } = useLogFormFields();
  return (
    <ToggleLine
      accessibilityLabel={label}
      value={isPeriodStart === true}
      onValueChange={(isOn) => setIsPeriodStart(isOn || null)} // off is no answer, not a "no"
      style={[styles.row, { gap: spacing.md }]}>
      <Text style={styles.label}>{label}</Text>
      <ToggleMark value={isPeriodStart === true} />
    </ToggleLine>
  );
}

/** As long as she has chosen none: is that because she doesn't bleed, or has she only not answered? */
export function NoPeriodButton() {
  const { t } = useI18nContext();
  const { colors, spacing, borderRadius, typography } = useTheme().theme;
  const isConfirmed = useLogFormValue((form) => form.noBleedingConfirmed);
  const { setNoBleedingConfirmed } = useLogFormFields();
  return (
    <Pressable
      accessibilityRole="button"
      aria-selected={isConfirmed}
      onPress={() => setNoBleedingConfirmed(!isConfirmed)}
      style={({ pressed }) => [
        styles.noPeriod,
        { gap: spacing.sm, borderRadius: borderRadius.md, borderColor: colors.border },
        isConfirmed && { backgroundColor: `${colors.period}20`, borderColor: colors.period },
        pressed && styles.pressed,
      ]}>
      <Glyph
        name={isConfirmed ? 'checkmark-circle' : 'close-circle-outline'}
        size={20}
        color={isConfirmed ? colors.period : colors.textSecondary}
      />
      <Text
        color={isConfirmed ? 'text' : 'textSecondary'}
        style={{ fontFamily: typography.fontFamilyBold, fontWeight: '600' }}>
        {t('log.noPeriodToday')}
      </Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: 48, flexDirection: 'row', alignItems: 'center' },
  label: { flex: 1 },
  noPeriod: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
  },
  pressed: { opacity: 0.7 },
});
