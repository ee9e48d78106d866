/*
 * Shows the four letters of a result, a bar for each pair of letters when there are scores, and a
 * button that shares the result. `leftShare` works out each percentage for the bars, and
 * `buildShareUrl` uses the same function for the link, so the two agree.
 */
import type { MbtiResult } from '@ambrel/api-client';
import { StyleSheet } from 'react-native';

import { useI18nContext } from '@/i18n';
import { share } from '@/platform/share';
import { blendColors, Button, Card, ProgressBar, Row, Stack, Text, useTheme, withOpacity } from '@/ui';
import { buildShareUrl, leftShare, SCORE_PAIRS } from './scores';

export function ResultCard({ result }: { result: MbtiResult }) {
  const { t } = useI18nContext();
  const { colors, spacing } = useTheme().theme;
  const { type, scores } = result;
  const { primary, surfaceElevated } = colors;

  // A share that is rejected is dropped without a message; without the catch it would be an
  // unhandled rejection.
  const shareType = () => {
    const message = `I'm ${type}! 🧠 Take the MBTI test on Ambrel`;
    share({ message, url: buildShareUrl(result) }).catch(() => {});
  };
  return (
    <Card
      style={{
        gap: spacing.sm,
        borderWidth: 1,
        borderColor: withOpacity(primary, 0.19),
        backgroundColor: blendColors({ base: surfaceElevated, overlay: primary, ratio: 0.03 }),
      }}>
      <Text variant="caption" color="primary" style={styles.strong}>
        {t('mbti.result')}
      </Text>
      <Text variant="heading" align="center" style={styles.type}>
        {type}
      </Text>
      {scores &&
        SCORE_PAIRS.map((pair) => <ScoreBar key={pair[0]} pair={pair} share={leftShare(scores, pair)} />)}
      <Button title={t('mbti.share')} icon="share-outline" onPress={shareType} style={{ marginTop: 12 }} />
    </Card>
  );
}

/**
 * Takes the left share and gives the right side the rest, so both add up to 100 even after
 * rounding. E 1 against I 7 is 12.5, shown as 13% and 87%, with the bar at 0.13. The prop is
 * renamed because `share` is also the imported function.
 */
function ScoreBar({ pair: [left, right], share: percent }: { pair: [string, string]; share: number }) {
  return (
    <Stack gap="xs">
      <Row align="stretch" justify="space-between">
        <Text variant="caption" color="text" style={styles.label}>{`${left} ${percent}%`}</Text>
        <Text variant="caption" color="text" style={styles.label}>{`${100 - percent}% ${right}`}</Text>
      </Row>
      <ProgressBar progress={percent / 100} />
    </Stack>
  );
}

const styles = StyleSheet.create({
  strong: { fontWeight: '700' },
  type: { fontSize: 36, lineHeight: 44, letterSpacing: 4 },
  label: { fontWeight: '600' },
});
