import { useMemo } from 'react';

import { useI18nContext } from '@/i18n';
import { BarChart, useTheme } from '@/ui';
import type { CycleLengthData } from './cycleLengthChart';

/** The length of each cycle, with the average and the usual range around it. */
export function CycleBars({ bars, average, band }: Pick<CycleLengthData, 'bars' | 'average' | 'band'>) {
  const { t, labelled } = useI18nContext();
  const { primary, primaryLight, success } = useTheme().theme.colors;
  const averageLabel = t('trends.cycle.avg', { days: average });
  const valueBand = useMemo(() => ({ ...band, color: success }), [band, success]);
  const baseline = useMemo(
    () => ({ value: average, color: primary, label: averageLabel }),
    [average, primary, averageLabel],
  );
  const spoken = bars.map(({ label, value }) => `${label} ${value}`);

  return (
    <BarChart
      bars={bars}
      color={primaryLight}
      highlightColor={primary}
      valueBand={valueBand}
      baseline={baseline}
      accessibilityLabel={labelled(t('trends.cycle.title'), [...spoken, averageLabel].join(', '))}
    />
  );
}
