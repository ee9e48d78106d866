import type { CalendarDay } from '@ambrel/api-client';

import { useI18nContext } from '@/i18n';
import type { Theme } from '@/ui';
import { Row } from '@/ui';
import { LegendItem } from './LegendItem';

interface LegendProps {
  /** Whoever they belong to: a man may look at a pregnancy, too. */
  daysByDate: Map<string, CalendarDay>;
  /** Decides while none of the days is known. */
  isPregnant: boolean;
  theme: Theme;
}

export function Legend({ daysByDate, isPregnant, theme }: LegendProps) {
  const { t } = useI18nContext();
  const { colors, spacing } = theme;
  const isPregnancy =
    daysByDate.size > 0 ? [...daysByDate.values()].some(({ trimester }) => trimester) : isPregnant;
  const items = isPregnancy
    ? [
        { label: t('calendar.trimester1'), color: colors.follicular },
        { label: t('calendar.trimester2'), color: colors.ovulation },
        { label: t('calendar.trimester3'), color: colors.luteal },
        { label: t('calendar.sexIndicator'), color: colors.period },
        { label: t('calendar.loggedIndicator'), color: colors.text },
      ]
    : [
        { label: t('calendar.period'), color: colors.period },
        { label: t('calendar.fertile'), color: colors.fertile },
        { label: t('calendar.ovulation'), color: colors.ovulation },
        { label: t('calendar.predicted'), color: colors.period, dashed: true },
      ];
  return (
    <Row justify="center" wrap style={{ columnGap: spacing.md, rowGap: spacing.xs }}>
      {items.map((item) => (
        <LegendItem key={item.label} {...item} theme={theme} />
      ))}
    </Row>
  );
}
