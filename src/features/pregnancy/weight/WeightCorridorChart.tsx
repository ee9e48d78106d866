/*
 * Shows the weight corridor in whichever state it is: placeholders while it loads, a retry after a
 * failure, a hint when there is no data, and otherwise the drawing, a card of figures and a button
 * to the log. One corridor object feeds both the drawing and the card, and both find the class
 * through getBmiCategory, so the band and the label agree. The status picks the icon, colour and
 * words of the card and also goes into the spoken label of the drawing.
 */
import type { WeightCorridor } from '@ambrel/api-client';
import { useRouter } from 'expo-router';
import { StyleSheet } from 'react-native';

import { kilograms, useI18nContext } from '@/i18n';
import {
  Button,
  Card,
  ErrorRetry,
  Glyph,
  Icon,
  LabelValueRow,
  Row,
  Skeleton,
  Stack,
  Text,
  useTheme,
} from '@/ui';
import { getBmiCategory, WEIGHT_GAIN_RANGES } from './bmiClasses';
import { CorridorDrawing } from './CorridorDrawing';
import { useWeightCorridorChart } from './useWeightCorridorChart';
import { toFixed } from './toFixed';
import { getStatusConfig } from './weightStatus';

/** Her gain against the recommended one, and the figures behind it. */
export function WeightCorridorChart() {
  const { t, labelled } = useI18nContext();
  const { colors, spacing, borderRadius } = useTheme().theme;
  const router = useRouter();
  const { corridor, currentWeek, isLoading, hasFailed, refetch } = useWeightCorridorChart();

  if (isLoading)
    return (
      <Stack gap="md">
        <Skeleton height={200} borderRadius={borderRadius.md} />
        <Skeleton height={60} borderRadius={borderRadius.md} />
      </Stack>
    );
  // Has to come before the empty case: a load that failed without data leaves corridor null as
  // well, and would pass for having no data.
  if (hasFailed) return <ErrorRetry onRetry={refetch} />;
  if (!corridor)
    return (
      <Card style={[styles.centred, { gap: spacing.md }]}>
        <Glyph name="scale-outline" size={40} color={colors.textSecondary} />
        <Text align="center">{t('weightChart.noData')}</Text>
      </Card>
    );
  // Here and in the card currentWeight is used as the gain, not as what the scales show.
  return (
    <Stack gap="md">
      <Card style={[styles.centred, { gap: spacing.xs }]}>
        <CorridorDrawing
          category={getBmiCategory(corridor.bmi)}
          gain={corridor.currentWeight}
          week={currentWeek}
          accessibilityLabel={labelled(t('weightChart.title'), t(getStatusConfig(corridor.status).labelKey))}
        />
        <Text variant="caption">{t('weightChart.weeksAxis')}</Text>
      </Card>
      <StatusCard {...corridor} />
      <Button
        icon="add-circle"
        title={t('weightChart.logWeight')}
        onPress={() => router.push('/(app)/log')}
      />
    </Stack>
  );
}

/**
 * Rows come and go with the data. A null index hides the class, and an index of 0 shows the class
 * without a number. A null gain hides its row, while a gain of 0 is shown, without a plus.
 */
function StatusCard({
  currentWeight,
  corridorMin,
  corridorMax,
  weeklyGainTarget,
  bmi,
  status,
}: WeightCorridor) {
  const { t, isRTL } = useI18nContext();
  const { colors, spacing } = useTheme().theme;
  const plus = isRTL ? '\u200F\u200E+' : '+'; // the marks keep it before its number, and the unit behind both
  const { icon, colorKey, labelKey } = getStatusConfig(status);
  // A null index and one of 0 both fall to the normal range, so there is a label to look up in
  // either case.
  const bmiLabel = t(WEIGHT_GAIN_RANGES[getBmiCategory(bmi)].label);
  return (
    <Card style={{ gap: spacing.sm }}>
      <Row gap="sm">
        <Icon name={icon} size={24} color={colors[colorKey]} />
        <Text variant="subheading" color={colorKey} style={styles.label}>
          {t(labelKey)}
        </Text>
      </Row>
      <Stack gap="xs">
        {bmi != null && (
          <LabelValueRow
            label={t('weightChart.bmiCategory')}
            value={bmi ? `${bmiLabel} (${toFixed(bmi, 1)})` : bmiLabel}
          />
        )}
        {currentWeight != null && (
          <LabelValueRow
            label={t('weightChart.currentGain')}
            value={kilograms((currentWeight > 0 ? plus : '') + toFixed(currentWeight, 1), t)}
          />
        )}
        <LabelValueRow
          label={t('weightChart.targetRange')}
          value={kilograms(`${toFixed(corridorMin, 1)} – ${toFixed(corridorMax, 1)}`, t)}
        />
        {weeklyGainTarget > 0 && (
          <LabelValueRow
            label={t('weightChart.weeklyTarget')}
            value={`${toFixed(weeklyGainTarget, 2)} kg/week`}
          />
        )}
      </Stack>
    </Card>
  );
}

const styles = StyleSheet.create({
  centred: { alignItems: 'center' },
  label: { flex: 1 },
});
