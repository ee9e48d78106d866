import Ionicons from '@expo/vector-icons/Ionicons';
import { useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import { formatShortDay, useI18nContext } from '@/i18n';
import {
  Card,
  Divider,
  EmptyState,
  ErrorRetry,
  getEpdsRiskConfig,
  legibleColor,
  Skeleton,
  SkeletonText,
  Text,
  useTheme,
} from '@/ui';
import { RISK_LABELS } from './riskLabels';
import { MAX_SCORE } from './useEpdsQuestionnaire';
import { useMoodCheckHistory, type MoodCheckHistoryItem } from './useMoodCheckHistory';

/** How her mood has been since the birth. */
export function MoodCheckHistory() {
  const { t } = useI18nContext();
  const { spacing } = useTheme().theme;
  const router = useRouter();
  const history = useMoodCheckHistory();

  if (history.isLoading) return <Placeholder />;
  if (history.isError) return <ErrorRetry onRetry={history.refetch} />;
  if (!history.hasData)
    return (
      <EmptyState
        icon="heart-outline"
        title={t('moodCheck.historyEmpty')}
        actionLabel={t('moodCheck.historyEmptyCta')}
        onAction={() => router.push('/(app)/mood-check')}
      />
    );
  return (
    <View style={{ gap: spacing.lg }}>
      {history.latest?.riskLevel === 'high_risk' && <SupportCard />}
      {history.trendItems.length >= 2 && <TrendCard items={history.trendItems} />}
      <ListCard items={history.listItems} />
    </View>
  );
}

function SupportCard() {
  const { t } = useI18nContext();
  const { colors, spacing } = useTheme().theme;
  return (
    <Card variant="accent" accentColor={colors.error} style={{ gap: spacing.sm }}>
      <View style={[styles.row, { gap: spacing.sm }]}>
        <Ionicons name="heart" size={18} color={colors.error} />
        <Text color="error" accessibilityRole="header" style={styles.bold}>
          {t('today.moodSeekSupport')}
        </Text>
      </View>
      <Text variant="caption">{t('moodCheck.highRiskMessage')}</Text>
    </Card>
  );
}

function TrendCard({ items }: { items: MoodCheckHistoryItem[] }) {
  const { t } = useI18nContext();
  const { colors, spacing } = useTheme().theme;
  return (
    <Card style={{ gap: spacing.md }}>
      <Text variant="subheading" accessibilityRole="header">
        {t('moodCheck.historyTrend')}
      </Text>
      <View
        accessible
        accessibilityRole="image"
        accessibilityLabel={items.map(({ score }) => score).join(', ')}
        style={styles.bars}>
        {items.map(({ id, score, riskLevel }) => (
          <View key={id} style={styles.column}>
            <View
              style={[
                styles.bar,
                {
                  height: Math.max((score / MAX_SCORE) * TALLEST_BAR, SHORTEST_BAR),
                  backgroundColor: getEpdsRiskConfig(riskLevel, colors).color,
                },
              ]}
            />
            <Text variant="caption" numberOfLines={1} style={styles.centred}>
              {score}
            </Text>
          </View>
        ))}
      </View>
    </Card>
  );
}

function ListCard({ items }: { items: MoodCheckHistoryItem[] }) {
  const { spacing } = useTheme().theme;
  return (
    <Card style={{ paddingVertical: spacing.xs }}>
      {items.map((item, i) => (
        <View key={item.id}>
          {i > 0 && <Divider />}
          <CheckRow {...item} />
        </View>
      ))}
    </Card>
  );
}

function CheckRow({ score, date, riskLevel }: MoodCheckHistoryItem) {
  const { t, locale } = useI18nContext();
  const { colors, spacing, borderRadius } = useTheme().theme;
  const { color, icon } = getEpdsRiskConfig(riskLevel, colors);
  const textStyle = { color: legibleColor(color, colors) };
  return (
    <View accessible style={[styles.row, { gap: spacing.md, paddingVertical: spacing.md }]}>
      <View style={[styles.badge, { borderRadius: borderRadius.md, backgroundColor: `${color}20` }]}>
        <Text variant="subheading" style={textStyle}>
          {score}
          <Text variant="caption" style={[textStyle, styles.most]}>
            /{MAX_SCORE}
          </Text>
        </Text>
      </View>
      <View style={styles.texts}>
        <View style={[styles.row, { gap: spacing.xs }]}>
          <Ionicons name={icon} size={16} color={legibleColor(color, colors)} />
          <Text style={[styles.bold, textStyle]}>{t(RISK_LABELS[riskLevel])}</Text>
        </View>
        <Text variant="caption">{formatShortDay({ day: date, locale })}</Text>
      </View>
    </View>
  );
}

function Placeholder() {
  const { spacing } = useTheme().theme;
  return (
    <Card style={{ gap: spacing.lg }}>
      <Skeleton height={16} width={140} />
      <View style={styles.bars}>
        {[40, 55, 35, 60, 45, 50, 30].map((height) => (
          <View key={height} style={styles.column}>
            <Skeleton height={height} />
          </View>
        ))}
      </View>
      <SkeletonText lines={2} />
    </Card>
  );
}

const TALLEST_BAR = 88;
const SHORTEST_BAR = 8;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  bold: { fontWeight: '700' },
  centred: { textAlign: 'center' },
  bars: { flexDirection: 'row', alignItems: 'flex-end', gap: 6 },
  column: { flex: 1, gap: 4 },
  bar: { borderTopStartRadius: 4, borderTopEndRadius: 4 },
  badge: { minWidth: 56, paddingHorizontal: 8, paddingVertical: 6, alignItems: 'center' },
  most: { fontWeight: '400' },
  texts: { flex: 1, gap: 2 },
});
