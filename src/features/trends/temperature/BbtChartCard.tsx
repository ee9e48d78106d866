/*
 * Draws the temperature curve with its fertile days, ovulation and cover line. The hook yields a
 * curve or null, and null shows the card as empty. Curve translates the data into the props of
 * LineChart, and useSpokenCurve sums it up for screen readers. The legend names the wrist and the
 * ovulation only when the curve has them.
 */
import { useMemo } from 'react';

import { useI18nContext } from '@/i18n';
import { ChartCard, dashesOrDots, LineChart, useTheme } from '@/ui';
import type { TemperatureCurve } from './temperatureCurve';
import { useBbtChartCard } from './useBbtChartCard';

/** Her morning temperature, which rises after an ovulation. */
export function BbtChartCard() {
  const { t } = useI18nContext();
  const { primary, fertile, ovulation } = useTheme().theme.colors;
  const { curve, state } = useBbtChartCard();
  const wrist = curve?.wrist;
  // Compared with null because index 0 is a valid place for an ovulation.
  const hasOvulation = curve !== null && curve.ovulationIndex !== null;
  return (
    <ChartCard
      {...state}
      title={t('trends.bbt.title')}
      meta="°C"
      isEmpty={!curve}
      emptyText={t('trends.bbt.empty')}
      emptyIcon="thermometer-outline"
      legend={[
        { label: t('trends.bbt.legend.bbt'), color: primary },
        ...(wrist ? [{ label: t('trends.bbt.legend.wrist'), color: fertile, ...dashesOrDots(wrist) }] : []),
        ...(hasOvulation ? [{ label: t('trends.bbt.legend.ovulation'), color: ovulation, round: true }] : []),
      ]}
      caption={t(wrist ? 'trends.bbt.captionWrist' : 'trends.bbt.caption')}>
      {curve && <Curve {...curve} />}
    </ChartCard>
  );
}

function Curve(curve: TemperatureCurve) {
  const { t } = useI18nContext();
  const { primary, fertile, ovulation } = useTheme().theme.colors;
  const { bbt, wrist, xLabels, fertileBands, ovulationIndex, coverLine } = curve;
  // Translated outside the memo, so that a plain string can stand among its dependencies.
  const coverLineLabel = t('trends.bbt.coverLine');
  const lines = useMemo(
    () => ({
      series: [
        { key: 'bbt', data: bbt, color: primary, showDots: true, strokeWidth: 2.8 },
        ...(wrist ? [{ key: 'wrist', data: wrist, color: fertile, dashed: true, strokeWidth: 2 }] : []),
      ],
      indexBands: fertileBands.map((band) => ({ ...band, color: fertile })),
      markers: ovulationIndex === null ? [] : [{ index: ovulationIndex, seriesKey: 'bbt', color: ovulation }],
      baseline:
        coverLine === null ? undefined : { value: coverLine, color: ovulation, label: coverLineLabel },
    }),
    [bbt, wrist, fertileBands, ovulationIndex, coverLine, coverLineLabel, primary, fertile, ovulation],
  );
  // Days without a temperature are null in bbt but still count, which keeps the bands and the
  // marker at the right places.
  return (
    <LineChart {...lines} xCount={bbt.length} xLabels={xLabels} accessibilityLabel={useSpokenCurve(curve)} />
  );
}

/** The figures that others read off the curve. */
function useSpokenCurve({ bbt, coverLine }: TemperatureCurve): string {
  const { t, labelled } = useI18nContext();
  // Math.min would take null for 0 and read that as the lowest. For 36.4, null, 36.5 and 36.6 the
  // range is 36.4 – 36.6.
  const measured = bbt.filter((value) => value !== null);
  const range = `${Math.min(...measured)} – ${Math.max(...measured)} °C`;
  // The cover line is calculated and can have many decimals, so it is read with one.
  const cover = coverLine === null ? [] : [`${t('trends.bbt.coverLine')} ${coverLine.toFixed(1)} °C`];
  return labelled(t('trends.bbt.title'), [range, ...cover].join(', '));
}
