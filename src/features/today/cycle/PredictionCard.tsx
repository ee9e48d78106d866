import type { CyclePrediction } from '@ambrel/api-client';
import { dateOfDay, daysFrom, formatRelativeDate } from '@ambrel/domain';
import { StyleSheet, View } from 'react-native';

import { MedicalSourcesLink } from '@/features/articles';
import { useI18nContext } from '@/i18n';
import { useToday } from '@/shell';
import { Card, Text, type Theme, type ThemeColors } from '@/ui';

interface PredictionCardProps {
  prediction: CyclePrediction;
  theme: Theme;
  /** Her contraception suppresses ovulation. */
  hideFertileWindow?: boolean;
}

/** What comes next in her cycle. */
export function PredictionCard({ prediction, theme, hideFertileWindow = false }: PredictionCardProps) {
  const { t, locale } = useI18nContext();
  const today = useToday();

  const daysUntil = (day: string) => daysFrom(today, day);
  const relative = (day: string) => formatRelativeDate({ targetDate: day, now: dateOfDay(today), locale });
  const { predictedStart, predictedLength, fertileStart, ovulationDate } = prediction;
  const daysToFertileWindow = fertileStart ? daysUntil(fertileStart) : 0;

  return (
    <Card style={{ gap: theme.spacing.sm }}>
      <Text variant="subheading" accessibilityRole="header">
        {t('today.predictions')}
      </Text>
      <DetailRow
        label={t('today.nextPeriodIn')}
        value={relative(predictedStart)}
        color={urgency(daysUntil(predictedStart))}
      />
      <DetailRow label={t('today.expectedStart')} value={relative(predictedStart)} />
      <DetailRow label={t('today.cycleLength')} value={t('today.days', { n: predictedLength })} />
      {!hideFertileWindow && daysToFertileWindow > 0 && (
        <DetailRow label={t('today.fertileWindowIn')} value={t('today.days', { n: daysToFertileWindow })} />
      )}
      {!hideFertileWindow && ovulationDate && (
        <DetailRow label={t('today.ovulationDate')} value={relative(ovulationDate)} />
      )}
      <MedicalSourcesLink />
    </Card>
  );
}

function urgency(days: number): keyof ThemeColors {
  if (days <= 3) return 'error';
  return days <= 7 ? 'warning' : 'text';
}

interface DetailRowProps {
  label: string;
  value: string;
  color?: keyof ThemeColors;
}

function DetailRow({ label, value, color = 'text' }: DetailRowProps) {
  return (
    <View style={styles.row}>
      <Text color="textSecondary" style={styles.label}>
        {label}
      </Text>
      <Text color={color} style={styles.value}>
        {value}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: 12 },
  label: { flexShrink: 1 },
  value: { flexShrink: 0, fontWeight: '600' },
});
