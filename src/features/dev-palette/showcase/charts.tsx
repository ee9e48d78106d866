/*
 * Shows a line chart and a bar chart with fixed figures, then the card in its loading, empty and
 * failed states. The cards share a set of base props and override what sets them apart.
 */
import { BarChart, ChartCard, LineChart, useTheme } from '@/ui';
import { Block } from './Block';

/**
 * One entry per day, with null for a day without a reading, so that the index keeps pace with the
 * day. From index 6, the 7th day, every reading lies above the cover line of 36.55. The marker,
 * the bands and the spoken label repeat these facts and have to change with the data.
 */
const TEMPERATURES = [36.4, 36.5, 36.3, null, 36.4, 36.2, 36.6, 36.8, 36.9, 36.8, null, null, 36.9, 36.7];
/**
 * The sum is 175 over 6 cycles, about 29.2, drawn as an average of 29. Only 33 is above 31 and
 * gets highlighted.
 */
const LENGTHS = [28, 30, 27, 33, 28, 29];

export function ChartBlock() {
  const { colors } = useTheme().theme;
  // Spread first in each card so that a later isLoading or isEmpty wins; spread last, it would
  // turn them off again.
  const empty = { isLoading: false, isEmpty: false, emptyText: 'Log three days to see a chart.' };
  return (
    <Block title="Charts">
      <ChartCard
        {...empty}
        title="Temperature"
        meta="°C"
        legend={[
          { label: 'Temperature', color: colors.primary },
          { label: 'Cover line', color: colors.textSecondary, dashed: true },
          { label: 'Ovulation', color: colors.ovulation, round: true },
        ]}
        caption="A lasting rise shows that ovulation is over.">
        <LineChart
          accessibilityLabel="Temperature: from 36.2 to 36.9 degrees, risen since the 7th day"
          series={[{ key: 'temperature', color: colors.primary, data: TEMPERATURES, showDots: true }]}
          xCount={TEMPERATURES.length}
          yDomain={[36, 37.2]}
          indexBands={[{ fromIndex: 3, toIndex: 6, color: colors.fertile }]}
          valueBands={[{ from: 36.2, to: 36.5, color: colors.primary }]}
          markers={[{ index: 6, seriesKey: 'temperature', color: colors.ovulation }]}
          baseline={{ value: 36.55, color: colors.textSecondary, label: 'Cover line' }}
          xLabels={[0, 6, 13].map((index) => ({ index, text: `12/${index + 1}` }))}
        />
      </ChartCard>
      <ChartCard {...empty} title="Cycle lengths" meta="days">
        <BarChart
          accessibilityLabel={`Cycle lengths: ${LENGTHS.join(', ')} days`}
          bars={LENGTHS.map((value, place) => ({
            value,
            label: `${place + 1}/24`,
            caption: String(value),
            highlight: value > 31,
          }))}
          color={colors.primary}
          highlightColor={colors.warning}
          valueBand={{ from: 26, to: 30, color: colors.success }}
          baseline={{ value: 29, color: colors.textSecondary, label: 'Average' }}
        />
      </ChartCard>
      <ChartCard {...empty} title="Loading" isLoading>
        {null}
      </ChartCard>
      <ChartCard {...empty} title="Empty" isEmpty>
        {null}
      </ChartCard>
      <ChartCard {...empty} title="Failed" onRetry={() => {}}>
        {null}
      </ChartCard>
    </Block>
  );
}
