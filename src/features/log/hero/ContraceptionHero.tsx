/*
 * Asks whether the pill was taken, with two tiles side by side. The chosen answer is read from the
 * form and a tap writes `true` or `false` back to it, which marks the matching tile. Nothing is
 * sent from here.
 */
import { Pressable, StyleSheet } from 'react-native';

import { useI18nContext } from '@/i18n';
import { Icon, Row, Text, useTheme } from '@/ui';
import { useLogFormFields, useLogFormValue } from '../form/LogFormContext';

/**
 * Shown in this order. `as const` keeps the literal types, so that `color` can index the theme's
 * colours and `label` can go to `t`.
 */
const ANSWERS = [
  { taken: true, label: 'calendar.pillTaken', color: 'success', icon: 'checkmark-circle' },
  { taken: false, label: 'calendar.pillMissed', color: 'error', icon: 'close-circle' },
] as const;

export function ContraceptionHero() {
  const { t } = useI18nContext();
  const { colors, spacing, borderRadius, typography } = useTheme().theme;
  // Undefined while the form has no intake. That equals neither `true` nor `false`, so an
  // unanswered day shows no tile as selected.
  const answer = useLogFormValue((form) => form.contraceptionIntake?.taken);
  const { setContraceptionTaken } = useLogFormFields();

  return (
    <Row gap="sm" align="stretch">
      {ANSWERS.map(({ taken, label, color, icon }) => {
        const isSelected = taken === answer;
        // The `20` added to the colour below is a hex alpha of 32/255, about 13%, which works only
        // on six-digit hex colours.
        return (
          <Pressable
            key={label}
            accessibilityRole="button"
            aria-selected={isSelected}
            onPress={() => setContraceptionTaken(taken)}
            style={({ pressed }) => [
              styles.tile,
              {
                gap: spacing.xs,
                borderRadius: borderRadius.md,
                borderColor: isSelected ? colors[color] : colors.border,
                backgroundColor: isSelected ? `${colors[color]}20` : colors.surface,
              },
              pressed && styles.pressed,
            ]}>
            <Icon name={icon} size={26} color={colors[color]} />
            <Text align="center" style={[styles.label, { fontFamily: typography.fontFamilyBold }]}>
              {t(label)}
            </Text>
          </Pressable>
        );
      })}
    </Row>
  );
}

const styles = StyleSheet.create({
  tile: {
    flex: 1,
    minHeight: 76,
    padding: 8,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
  },
  pressed: { opacity: 0.7 },
  label: { fontWeight: '700' },
});
