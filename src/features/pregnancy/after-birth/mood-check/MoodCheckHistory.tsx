/*
 * Shows her past mood checks as a chart and a list, with a card about support above them when the
 * latest one is of high risk. MoodCheckHistory settles loading, failure and an empty history
 * first, then hands the items to the cards. The hook prepares separate items for the chart and the
 * list, and both colour a check by its risk level through getEpdsRiskConfig.
 */
import { useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import { formatShortDay, useI18nContext } from '@/i18n';
import {
  Card,
  Divider,
  EmptyState,
  ErrorRetry,
  getEpdsRiskConfig,
  Glyph,
  Icon,
  legibleColor,
  Row,
  Skeleton,
  SkeletonText,
  Stack,
  Text,
  useTheme,
} from '@/ui';
import { RISK_LABELS } from './riskLabels';
import { MAX_SCORE } from './useEpdsQuestionnaire';
import { useMoodCheckHistory, type MoodCheckHistoryItem } from './useMoodCheckHistory';

/** How her mood has been since the birth. */
export function MoodCheckHistory() {
  const { t } = useI18nContext();
  const router = useRouter();
  const history = useMoodCheckHistory();

  if (history.isLoading) return <Placeholder />;
  // Failure is asked about before emptiness, so that a history that could not be read is not
  // presented as one without checks.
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
  // Only the latest check decides about the support card; an earlier one of high risk does not
  // bring it up. The chart needs two checks, since a single bar shows no trend, while the list
  // appears with one.
  return (
    <Stack gap="lg">
      {history.latest?.riskLevel === 'high_risk' && <SupportCard />}
      {history.trendItems.length >= 2 && <TrendCard items={history.trendItems} />}
      <ListCard items={history.listItems} />
    </Stack>
  );
}

function SupportCard() {
  const { t } = useI18nContext();
  const { colors, spacing } = useTheme().theme;
  return (
    <Card variant="accent" accentColor={colors.error} style={{ gap: spacing.sm }}>
      <Row gap="sm">
        <Glyph name="heart" size={18} color={colors.error} />
        <Text color="error" accessibilityRole="header" style={styles.bold}>
          {t('today.moodSeekSupport')}
        </Text>
      </Row>
      <Text variant="caption">{t('moodCheck.highRiskMessage')}</Text>
    </Card>
  );
}

/**
 * The row is a single image for screen readers, and its label lists the scores in order, such as
 * "7, 12, 9", instead of leaving each bar to be visited. The bars share the width evenly and stand
 * on a common base line, so their heights can be compared.
 */
function TrendCard({ items }: { items: MoodCheckHistoryItem[] }) {
  const { t } = useI18nContext();
  const { colors, spacing } = useTheme().theme;
  return (
    <Card style={{ gap: spacing.md }}>
      <Text variant="subheading" accessibilityRole="header">
        {t('moodCheck.historyTrend')}
      </Text>
      <Row
        accessible
        accessibilityRole="image"
        accessibilityLabel={items.map(({ score }) => score).join(', ')}
        gap={6}
        align="flex-end">
        {items.map(({ id, score, riskLevel }) => (
          <Stack key={id} gap="xs" style={styles.column}>
            <View
              style={[
                styles.bar,
                {
                  height: Math.max((score / MAX_SCORE) * TALLEST_BAR, SHORTEST_BAR),
                  backgroundColor: getEpdsRiskConfig(riskLevel, colors).color,
                },
              ]}
            />
            <Text variant="caption" numberOfLines={1} align="center">
              {score}
            </Text>
          </Stack>
        ))}
      </Row>
    </Card>
  );
}

/**
 * The line is drawn before each item except the first, so three checks have two lines and none at
 * the edges of the card.
 */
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

/**
 * The whole row is one stop for screen readers, which keeps the score together with its risk and
 * its day. The number, the maximum and the risk label use the legible form of the risk colour; the
 * icon has the colour itself.
 */
function CheckRow({ score, date, riskLevel }: MoodCheckHistoryItem) {
  const { t, locale } = useI18nContext();
  const { colors, spacing, borderRadius } = useTheme().theme;
  const { color, icon } = getEpdsRiskConfig(riskLevel, colors);
  const textStyle = { color: legibleColor(color, colors) };
  return (
    <Row accessible gap="md" style={{ paddingVertical: spacing.md }}>
      <View style={[styles.badge, { borderRadius: borderRadius.md, backgroundColor: `${color}20` }]}>
        <Text variant="subheading" style={textStyle}>
          {score}
          <Text variant="caption" style={[textStyle, styles.most]}>
            /{MAX_SCORE}
          </Text>
        </Text>
      </View>
      <Stack gap={2} style={styles.texts}>
        <Row gap="xs">
          <Icon name={icon} size={16} color={color} />
          <Text style={[styles.bold, textStyle]}>{t(RISK_LABELS[riskLevel])}</Text>
        </Row>
        <Text variant="caption">{formatShortDay({ day: date, locale })}</Text>
      </Stack>
    </Row>
  );
}

/**
 * Imitates the chart and the list. Each height is also the key of its bar, so the seven numbers
 * must stay different from one another.
 */
function Placeholder() {
  const { spacing } = useTheme().theme;
  return (
    <Card style={{ gap: spacing.lg }}>
      <Skeleton height={16} width={140} />
      <Row gap={6} align="flex-end">
        {[40, 55, 35, 60, 45, 50, 30].map((height) => (
          <Stack key={height} gap="xs" style={styles.column}>
            <Skeleton height={height} />
          </Stack>
        ))}
      </Row>
      <SkeletonText lines={2} />
    </Card>
  );
}

/**
 * The height of a bar with the full score; others are in proportion, so half of MAX_SCORE gives
 * 44.
 */
const TALLEST_BAR = 88;
/**
 * Keeps a score of 0 visible as a bar. Scores up to one eleventh of MAX_SCORE (8 / 88) all come
 * out at this height, and the number below tells them apart.
 */
const SHORTEST_BAR = 8;

const styles = StyleSheet.create({
  bold: { fontWeight: '700' },
  column: { flex: 1 },
  bar: { borderTopStartRadius: 4, borderTopEndRadius: 4 },
  badge: { minWidth: 56, paddingHorizontal: 8, paddingVertical: 6, alignItems: 'center' },
  most: { fontWeight: '400' },
  texts: { flex: 1 },
});
