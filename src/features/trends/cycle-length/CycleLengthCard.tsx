import { StyleSheet, View } from 'react-native';

import { useI18nContext } from '@/i18n';
import { ChartCard, legibleColor, Row, Text, useTheme } from '@/ui';
import { CycleBars } from './CycleBars';
import { CycleRegularity } from './cycleLengthChart';
import { useCycleLengthCard } from './useCycleLengthCard';

/** How long her last cycles were, and whether they are regular. */
export function CycleLengthCard() {
  const { t } = useI18nContext();
  const { chart, state } = useCycleLengthCard();
  return (
    <ChartCard
      {...state}
      title={t('trends.cycle.title')}
      meta={chart && <RegularityPill regularity={chart.regularity} />}
      isEmpty={!chart}
      emptyText={t('trends.cycle.empty')}
      emptyIcon="repeat-outline"
      caption={t(CAPTIONS[chart?.regularity ?? CycleRegularity.REGULAR], { days: chart?.variation ?? 0 })}>
      {chart && <CycleBars {...chart} />}
    </ChartCard>
  );
}

const CAPTIONS = {
  [CycleRegularity.REGULAR]: 'trends.cycle.captionRegular',
  [CycleRegularity.IRREGULAR]: 'trends.cycle.captionIrregular',
} as const;

function RegularityPill({ regularity }: { regularity: CycleRegularity }) {
  const { t } = useI18nContext();
  const { colors, borderRadius, typography } = useTheme().theme;
  const color = regularity === CycleRegularity.REGULAR ? colors.success : colors.riskMedium;
  return (
    <Row gap={6} style={[styles.pill, { backgroundColor: `${color}22`, borderRadius: borderRadius.full }]}>
      <View style={[styles.dot, { backgroundColor: color }]} />
      <Text
        variant="caption"
        style={[styles.word, { color: legibleColor(color, colors), fontFamily: typography.fontFamilyBold }]}>
        {t(`trends.cycle.${regularity}`)}
      </Text>
    </Row>
  );
}

const styles = StyleSheet.create({
  pill: { paddingHorizontal: 10, paddingVertical: 3 },
  dot: { width: 7, height: 7, borderRadius: 3.5 },
  word: { fontWeight: '700' },
});
