/*
 * Shows one of four things: a placeholder, a prompt to take the mood check, nothing, or the latest
 * score with its risk level and a link to the history. The hook supplies the facts and both ways
 * onward, and the order of the returns decides which view wins.
 */
import { StyleSheet, View } from 'react-native';

import { useI18nContext } from '@/i18n';
import { Button, Card, getEpdsRiskConfig, Icon, legibleColor, Row, Skeleton, Text, useTheme } from '@/ui';
import { CardLink } from '../CardLink';
import { RISK_LABELS } from './mood-check/riskLabels';
import { useMoodCheckCard } from './useMoodCheckCard';

/** Her latest mood check after the birth, or a reminder of it. */
export function MoodCheckCard() {
  const { t } = useI18nContext();
  const { colors, spacing, borderRadius } = useTheme().theme;
  const { score, riskLevel, needsCheck, openCheck, openHistory, isLoading } = useMoodCheckCard();

  if (isLoading)
    return (
      <Card style={{ gap: spacing.md }}>
        <Skeleton height={20} width="40%" />
        <Skeleton height={76} />
      </Card>
    );
  // Asked before the score is looked at, so a check that is due takes the place of an earlier
  // result.
  if (needsCheck)
    return (
      <Card style={{ gap: spacing.md }}>
        <Text variant="subheading">{t('today.moodCheckTitle')}</Text>
        <Text color="textSecondary">{t('today.moodCheckPrompt')}</Text>
        <Button icon="heart" title={t('today.moodTakeCheck')} onPress={openCheck} />
      </Card>
    );
  // Compared with null and not by truthiness, because a score of 0 is a real result and must be
  // shown.
  if (riskLevel === null || score === null) return null;

  // The badge appends 20 in hex to this colour, 32 of 255 or about 13 percent opacity, so it has
  // to be six hex digits. The icon uses the colour as it is, the texts its legible form.
  const { color, icon } = getEpdsRiskConfig(riskLevel, colors);
  const textStyle = { color: legibleColor(color, colors) };
  return (
    <Card style={{ gap: spacing.md }}>
      <Text variant="subheading">{t('today.moodCheckTitle')}</Text>
      <Row gap="md">
        <View style={[styles.badge, { borderRadius: borderRadius.md, backgroundColor: `${color}20` }]}>
          <Text variant="heading" style={textStyle}>
            {score}
            <Text variant="caption" style={[textStyle, styles.most]}>
              /30
            </Text>
          </Text>
        </View>
        <Row gap={6} style={styles.risk}>
          <Icon name={icon} size={20} color={color} />
          <Text style={[styles.label, textStyle]}>{t(RISK_LABELS[riskLevel])}</Text>
        </Row>
      </Row>
      <CardLink label={t('moodCheck.viewHistory')} align="flex-end" onPress={openHistory} />
    </Card>
  );
}

const styles = StyleSheet.create({
  badge: { paddingHorizontal: 12, paddingVertical: 6 },
  most: { fontWeight: '400' },
  risk: { flex: 1 },
  label: { flexShrink: 1 },
});
