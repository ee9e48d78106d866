/*
 * Shows a tinted card that can be pressed to report a started period, or a skeleton while loading.
 * The caller decides when to show it and what the press does.
 */
import { StyleSheet, View } from 'react-native';

import { useI18nContext } from '@/i18n';
import { Card, ForwardChevron, Icon, Skeleton, Text, useTheme } from '@/ui';
import { periodTint } from './periodTint';

/**
 * In points, for the skeleton inside the card; the padding of the card comes on top.
 */
const USUAL_HEIGHT = 44;

/** Offers to start a new cycle around the day on which her period is due. */
export function PeriodStartedCard({ isLoading, onPress }: { isLoading: boolean; onPress: () => void }) {
  const { t } = useI18nContext();
  const { colors, spacing } = useTheme().theme;
  // This card has no onPress, so nothing can be started before loading is over.
  if (isLoading) {
    return (
      <Card>
        <Skeleton height={USUAL_HEIGHT} />
      </Card>
    );
  }
  return (
    <Card pressable onPress={onPress} style={[styles.card, { gap: spacing.md }, periodTint(colors)]}>
      <Icon name="water" size={24} color={colors.period} />
      <View style={styles.texts}>
        <Text style={styles.title}>{t('today.periodStarted')}</Text>
        <Text variant="caption">{t('today.periodStartedHint')}</Text>
      </View>
      <ForwardChevron />
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center' },
  texts: { flex: 1 },
  title: { fontWeight: '600' },
});
