/*
 * Lists the predicted dates of her cycle as rows of a label and a value. All distances are counted
 * from the day given by useToday, in numbers for the colour and the fertile window, in words for
 * the rest. The fertile window and the ovulation appear only if known and not hidden.
 */
import type { CyclePrediction } from '@ambrel/api-client';
import { dateOfDay, daysFrom, formatRelativeDate } from '@ambrel/domain';

import { MedicalSourcesLink } from '@/features/articles';
import { useI18nContext } from '@/i18n';
import { useToday } from '@/shell';
import { Card, LabelValueRow, Text, type Theme, type ThemeColors } from '@/ui';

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
  // Takes its now from the same day as daysUntil, so that words and colour can't disagree around
  // midnight.
  const relative = (day: string) => formatRelativeDate({ targetDate: day, now: dateOfDay(today), locale });
  const { predictedStart, predictedLength, fertileStart, ovulationDate } = prediction;
  // An unknown start counts as 0 and is left out like a window that opens today or has opened
  // already, since the row needs more than 0 days.
  const daysToFertileWindow = fertileStart ? daysUntil(fertileStart) : 0;

  return (
    <Card style={{ gap: theme.spacing.sm }}>
      <Text variant="subheading" accessibilityRole="header">
        {t('today.predictions')}
      </Text>
      <LabelValueRow
        label={t('today.nextPeriodIn')}
        value={relative(predictedStart)}
        color={urgency(daysUntil(predictedStart))}
      />
      <LabelValueRow label={t('today.expectedStart')} value={relative(predictedStart)} />
      <LabelValueRow label={t('today.cycleLength')} value={t('today.days', { n: predictedLength })} />
      {!hideFertileWindow && daysToFertileWindow > 0 && (
        <LabelValueRow
          label={t('today.fertileWindowIn')}
          value={t('today.days', { n: daysToFertileWindow })}
        />
      )}
      {!hideFertileWindow && ovulationDate && (
        <LabelValueRow label={t('today.ovulationDate')} value={relative(ovulationDate)} />
      )}
      <MedicalSourcesLink />
    </Card>
  );
}

/**
 * Both limits are included: 3 days give 'error', 4 to 7 'warning', 8 plain text. An overdue period
 * has a negative number, such as -1 for yesterday, and so falls under 'error' too.
 */
function urgency(days: number): keyof ThemeColors {
  if (days <= 3) return 'error';
  return days <= 7 ? 'warning' : 'text';
}
