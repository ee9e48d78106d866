/*
 * Draws a ranking as rows of label, bar and count inside a ChartCard. The caller counts and sorts
 * the items and picks the colours. Bar widths are measured against the first item, so a list in
 * another order would give bars wider than their track.
 */
import type { LogOptionCategory } from '@ambrel/domain';
import { StyleSheet, View } from 'react-native';

import { useLogChoices } from '@/features/log';
import { useI18nContext } from '@/i18n';
import { ChartCard, Row, Text, useTheme, type ChartCardProps, type ThemeColors } from '@/ui';
import type { FrequencyItem } from './rankByFrequency';

/** The shortest bar, as a share of the longest. */
const MIN_SHARE = 0.12;

/**
 * meta and isEmpty aren't taken from the caller, because the card sets both itself.
 */
interface FrequencyCardProps extends Pick<
  ChartCardProps,
  'title' | 'emptyText' | 'emptyIcon' | 'caption' | 'isLoading' | 'onRetry'
> {
  category: LogOptionCategory.SYMPTOM | LogOptionCategory.MOOD;
  /** The most frequent first. */
  items: FrequencyItem[];
  /** From the first row on. */
  colors: readonly (keyof ThemeColors)[];
  /** Someone else's: a little quieter. */
  isPartners?: boolean;
}

/** What was logged most often in the last 90 days. */
export function FrequencyCard({ category, items, colors, isPartners = false, ...card }: FrequencyCardProps) {
  const { t } = useI18nContext();
  const { labelOf } = useLogChoices(category);
  const theme = useTheme().theme;
  // The two digits added are an alpha of about a third, which works only on a six-digit hex
  // colour.
  const track = isPartners && { backgroundColor: `${theme.colors.border}55` };
  // With counts of 10, 4 and 1 the bars are 100%, 40% and 12% wide, the last raised from 10%.
  // Colours go by place, so there must be one for each item.
  return (
    <ChartCard {...card} meta={t('trends.symptoms.window')} isEmpty={items.length === 0}>
      {items.map(({ type, count }, place) => (
        <Row key={type} accessible gap={10}>
          <Text variant="caption" color="text" numberOfLines={2} style={styles.label}>
            {labelOf(type)}
          </Text>
          <View style={[styles.track, { borderRadius: theme.borderRadius.full }, track]}>
            <View
              style={{
                height: '100%',
                width: `${Math.max(count / items[0]!.count, MIN_SHARE) * 100}%`,
                borderRadius: theme.borderRadius.full,
                backgroundColor: theme.colors[colors[place]!],
              }}
            />
          </View>
          <View style={styles.count}>
            <Text variant="caption" color="text" style={!isPartners && styles.bold}>
              {count}
            </Text>
          </View>
        </Row>
      ))}
    </ChartCard>
  );
}

/**
 * The minimum width of the count keeps the tracks equally long beside numbers of one or two
 * digits.
 */
const styles = StyleSheet.create({
  label: { width: '45%' },
  track: { flex: 1, height: 10 },
  count: { minWidth: 22, alignItems: 'flex-end' },
  bold: { fontWeight: '700' },
});
