/*
 * Draws mood and weight over each other, each on its own scale from 0 to 1. The hook yields a
 * chart or null, and null shows the card as empty. Lines turns the chart into series and markers,
 * while useSpokenLines puts the same data into words for screen readers.
 */
import { useMemo } from 'react';

import { formatShortDay, useI18nContext } from '@/i18n';
import { ChartCard, dashesOrDots, LineChart, useTheme } from '@/ui';
import type { MoodAndWeight } from './moodAndWeight';
import { useMoodWeightCard } from './useMoodWeightCard';

/** Whether her mood and her weight go up and down together. */
export function MoodWeightCard() {
  const { t } = useI18nContext();
  const { primary, fertile, period } = useTheme().theme.colors;
  const { chart, state } = useMoodWeightCard();
  // A single low day fills lowMoodIndices even when there are too few moods for a line, so the
  // line itself is checked as well.
  const hasLowDays = !!chart?.mood && chart.lowMoodIndices.length > 0;
  return (
    <ChartCard
      {...state}
      title={t('trends.moodWeight.title')}
      meta={t('trends.moodWeight.window')}
      isEmpty={!chart}
      emptyText={t('trends.moodWeight.empty')}
      emptyIcon="heart-outline"
      legend={[
        ...(chart?.mood ? [{ label: t('trends.moodWeight.legend.mood'), color: primary }] : []),
        ...(chart?.weight
          ? [{ label: t('trends.moodWeight.legend.weight'), color: fertile, ...dashesOrDots(chart.weight) }]
          : []),
        ...(hasLowDays ? [{ label: t('trends.moodWeight.legend.low'), color: period, round: true }] : []),
      ]}
      caption={t('trends.moodWeight.caption')}>
      {chart && <Lines {...chart} />}
    </ChartCard>
  );
}

function Lines(chart: MoodAndWeight) {
  const { primary, fertile, period } = useTheme().theme.colors;
  const { mood, weight, lowMoodIndices, days } = chart;
  // Keeps the same arrays from render to render until a value or a theme colour changes.
  const lines = useMemo(
    () => ({
      series: [
        ...(mood ? [{ key: 'mood', data: mood, color: primary, showDots: true, strokeWidth: 2.8 }] : []),
        ...(weight ? [{ key: 'weight', data: weight, color: fertile, dashed: true }] : []),
      ],
      markers: lowMoodIndices.map((index) => ({ index, seriesKey: 'mood', color: period })),
    }),
    [mood, weight, lowMoodIndices, primary, fertile, period],
  );
  // One place for each log, not for each calendar day. The hook inside the props is fine because
  // it runs on every render.
  return <LineChart {...lines} xCount={days.length} accessibilityLabel={useSpokenLines(chart)} />;
}

/** The figures behind the lines. */
function useSpokenLines({ mood, weightRange, lowMoodIndices, days }: MoodAndWeight): string {
  const { t, locale } = useI18nContext();
  // The indices count logs, so they fit days directly.
  const lowDays = mood ? lowMoodIndices.map((index) => formatShortDay({ day: days[index]!, locale })) : [];
  // The lines hold only shares between 0 and 1, so the kilograms come from weightRange: [60, 62]
  // is read as 60 – 62. A fact that is missing is null or false and gets filtered out below.
  const facts = [
    weightRange && `${t('log.weightKgLabel')} ${weightRange.join(' – ')}`,
    lowDays.length > 0 && `${t('trends.moodWeight.legend.low')} ${lowDays.join(', ')}`,
  ];
  return [t('trends.moodWeight.title'), ...facts.filter(Boolean)].join('; ');
}
