/*
 * Shows the score, the risk level in words and the matching advice, and speaks the level and
 * advice aloud. The risk level alone decides the colour, icon, label and message; the score is
 * only displayed. If the result was not saved, a notice with a retry button appears below the
 * card, while the result itself stays readable.
 */
import type { EpdsRiskLevel } from '@ambrel/domain';
import { StyleSheet, View } from 'react-native';

import { useI18nContext } from '@/i18n';
import {
  Button,
  Card,
  getEpdsRiskConfig,
  Icon,
  legibleColor,
  Notice,
  Stack,
  Text,
  useAnnouncement,
  useGoBack,
  useTheme,
} from '@/ui';

interface MoodCheckResultProps {
  score: number;
  maxScore: number;
  riskLevel: EpdsRiskLevel;
  /**
   * False brings up the notice with the retry; it takes nothing away from the result or the
   * advice.
   */
  isSaved: boolean;
  isSaving: boolean;
  onSaveAgain: () => void;
}

/** What her answers mean, and where help is. */
export function MoodCheckResult({ score, maxScore, riskLevel, isSaved, ...saving }: MoodCheckResultProps) {
  const { t } = useI18nContext();
  const { colors, spacing, borderRadius } = useTheme().theme;
  const goBack = useGoBack();
  const { color, icon } = getEpdsRiskConfig(riskLevel, colors);
  // The text gets a legible variant of the risk colour, while the large icon keeps the colour as
  // configured.
  const textStyle = { color: legibleColor(color, colors) };
  const result = t(RESULT_LABELS[riskLevel]);
  // Only the highest level gets the message about seeking help, in a tinted box. A possible
  // concern shares the general explanation with a low risk.
  const needsHelp = riskLevel === 'high_risk';
  const advice = t(needsHelp ? 'moodCheck.highRiskMessage' : 'moodCheck.resultExplanation');
  // Level and advice go out as one announcement, so neither can cut off the other.
  useAnnouncement(`${result}. ${advice}`);

  return (
    <Stack gap="lg">
      <Card style={[styles.card, { gap: spacing.md }]}>
        <Icon name={icon} size={56} color={color} />
        <Text style={[styles.score, textStyle]}>
          {score}
          <Text color="textSecondary">/{maxScore}</Text>
        </Text>
        <Text variant="subheading" accessibilityRole="header" style={textStyle}>
          {result}
        </Text>
        {needsHelp ? (
          <View
            style={[
              styles.advice,
              { padding: spacing.md, borderRadius: borderRadius.md, backgroundColor: `${colors.error}15` },
            ]}>
            <Text>{advice}</Text>
          </View>
        ) : (
          <Text color="textSecondary" align="center">
            {advice}
          </Text>
        )}
      </Card>
      {!isSaved && (
        <Notice tone="warning" text={t('alert.logSaveError')}>
          <Button
            title={t('common.retry')}
            variant="outline"
            size="small"
            loading={saving.isSaving}
            onPress={saving.onSaveAgain}
          />
        </Notice>
      )}
      <Button title={t('common.done')} onPress={goBack} />
    </Stack>
  );
}

/**
 * Needs an entry for every risk level, as the lookup has no fallback. The literal types let the
 * translation function check the keys.
 */
const RESULT_LABELS = {
  low_risk: 'moodCheck.resultLowRisk',
  possible: 'moodCheck.resultPossible',
  high_risk: 'moodCheck.resultHighRisk',
} as const;

const styles = StyleSheet.create({
  card: { alignItems: 'center' },
  score: { fontSize: 36, lineHeight: 44, fontWeight: '700' },
  advice: { alignSelf: 'stretch' },
});
