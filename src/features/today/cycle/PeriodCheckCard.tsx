import Ionicons from '@expo/vector-icons/Ionicons';
import { Pressable, StyleSheet, View } from 'react-native';

import { useI18nContext } from '@/i18n';
import { Card, Text, useTheme, type IconName, type ThemeColors } from '@/ui';
import { periodTint } from './periodTint';
import { usePeriodCheckCard, type PeriodCheckCardProps } from './usePeriodCheckCard';

/** Asks whether her period is still going, on a day without a word about it. */
export function PeriodCheckCard({ onDismiss }: PeriodCheckCardProps) {
  const { t } = useI18nContext();
  const { colors, spacing } = useTheme().theme;
  const { handleConfirm, handleDismiss, isPending } = usePeriodCheckCard({ onDismiss });

  return (
    <Card style={[{ gap: spacing.md }, periodTint(colors)]}>
      <View style={[styles.row, { gap: spacing.md }]}>
        <Ionicons name="water-outline" size={24} color={colors.period} />
        <View style={styles.texts}>
          <Text style={styles.strong}>{t('today.periodStillGoing')}</Text>
          <Text variant="caption">{t('today.periodStillGoingHint')}</Text>
        </View>
      </View>
      <View style={[styles.row, { gap: spacing.sm }]}>
        <Answer look="yes" label={t('today.periodYes')} disabled={isPending} onPress={handleConfirm} />
        <Answer look="no" label={t('today.periodNo')} disabled={isPending} onPress={handleDismiss} />
      </View>
    </Card>
  );
}

const looks = {
  yes: ({ period, text }: ThemeColors) => ({
    icon: 'checkmark-circle' as IconName,
    iconColor: period,
    color: text,
    box: { backgroundColor: `${period}18`, borderColor: `${period}40` },
  }),
  no: ({ surface, border, textSecondary }: ThemeColors) => ({
    icon: 'close-circle' as IconName,
    iconColor: textSecondary,
    color: textSecondary,
    box: { backgroundColor: surface, borderColor: border },
  }),
};

interface AnswerProps {
  look: keyof typeof looks;
  label: string;
  disabled: boolean;
  onPress: () => void;
}

function Answer({ look, label, disabled, onPress }: AnswerProps) {
  const { colors, borderRadius } = useTheme().theme;
  const { icon, iconColor, color, box } = looks[look](colors);
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={label}
      aria-disabled={disabled}
      disabled={disabled}
      onPress={onPress}
      style={[styles.answer, { borderRadius: borderRadius.md }, box, disabled && styles.disabled]}>
      <Ionicons name={icon} size={18} color={iconColor} />
      <Text style={[styles.strong, { color }]}>{label}</Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  strong: { fontWeight: '600' },
  row: { flexDirection: 'row', alignItems: 'center' },
  texts: { flex: 1 },
  answer: {
    flex: 1,
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    borderWidth: 1,
  },
  disabled: { opacity: 0.6 },
});
