/*
 * Sums up the current cycle in one pressable card: day and phase as the heading, then start,
 * length and the likelihood of a pregnancy. Everything comes in through the props; the card only
 * words and colours it, and leaves out the pieces that are unknown. RiskRow words the same level
 * as a chance or as a risk, depending on what she hopes for.
 */
import type { Cycle } from '@ambrel/api-client';
import { isEstimate, PregnancyRisk, type CyclePhase } from '@ambrel/domain';
import { useRouter } from 'expo-router';
import { Pressable, StyleSheet, View } from 'react-native';

import { formatShortDay, useI18nContext, usePhaseName } from '@/i18n';
import { Card, getPhaseColor, Row, Text, useIsTablet, type ReaderFocus, type Theme } from '@/ui';

/**
 * A hexadecimal alpha, 128 / 255, put after the phase colour. It works only behind a six-digit hex
 * value.
 */
const HALF_OPAQUE = '80';

/**
 * There is no entry for NONE, for which the card shows no row. The type of the risk prop follows
 * from these keys, so a further level must be added here before it can be passed on.
 */
const RISKS = {
  [PregnancyRisk.LOW]: { color: 'riskLow', level: 'calendar.chanceLow' },
  [PregnancyRisk.MEDIUM]: { color: 'riskMedium', level: 'calendar.chanceMedium' },
  [PregnancyRisk.HIGH]: { color: 'riskHigh', level: 'calendar.chanceHigh' },
} as const;

export interface CycleCardProps {
  cycle: Cycle;
  /**
   * Null is shown as two dashes.
   */
  dayOfCycle: number | null;
  predictedPhase: CyclePhase | null;
  /** From 0 to 1. */
  phaseConfidence?: number;
  pregnancyRisk: PregnancyRisk;
  isTrying: boolean;
  theme: Theme;
  focus: ReaderFocus;
}

/** Where she stands in her cycle. Opens the calendar. */
export function CycleCard({
  cycle,
  dayOfCycle,
  predictedPhase,
  phaseConfidence = 0,
  pregnancyRisk,
  isTrying,
  theme,
  focus,
}: CycleCardProps) {
  const { t, locale } = useI18nContext();
  const phaseName = usePhaseName();
  const isTablet = useIsTablet();
  const router = useRouter();

  // Without a phase, or with one that has no colour, the card takes the primary colour.
  const phaseColor = getPhaseColor({ phase: predictedPhase, theme }) ?? theme.colors.primary;
  // Stays null without a prediction, and the heading then drops it together with the dot between
  // the two.
  const phase = predictedPhase && phaseName({ phase: predictedPhase, confidence: phaseConfidence });

  const started = t('today.cycleStarted', { date: formatShortDay({ day: cycle.startDate, locale }) });
  // A cycle without a length yields a falsy value here, which is filtered out below, so the line
  // ends after the start date with no bar behind it.
  const length = cycle.length && t('today.avgLength', { days: cycle.length });

  return (
    <Pressable {...focus} accessibilityRole="button" onPress={() => router.push('/(app)/(tabs)/calendar')}>
      <Card
        variant="accent"
        accentColor={isEstimate(phaseConfidence) ? phaseColor + HALF_OPAQUE : phaseColor}
        style={{ gap: theme.spacing.xs }}>
        <View style={isTablet ? styles.wide : styles.narrow}>
          <Text variant="subheading" style={isTablet && styles.wideHeading}>
            {[t('today.cycleDay', { day: dayOfCycle ?? '--' }), phase].filter(Boolean).join(' · ')}
          </Text>
          <Row style={styles.stats}>
            <Text variant="caption">{[started, length].filter(Boolean).join(' | ')}</Text>
            {pregnancyRisk !== PregnancyRisk.NONE && (
              <RiskRow risk={pregnancyRisk} isWanted={isTrying} theme={theme} />
            )}
          </Row>
        </View>
      </Card>
    </Pressable>
  );
}

interface RiskRowProps {
  /**
   * Narrower than PregnancyRisk: NONE has to be ruled out before rendering the row.
   */
  risk: keyof typeof RISKS;
  /** She hopes for a pregnancy, so it is a chance and no risk. */
  isWanted: boolean;
  theme: Theme;
}

function RiskRow({ risk, isWanted, theme }: RiskRowProps) {
  const { t, labelled } = useI18nContext();
  const { color, level } = RISKS[risk];
  return (
    <Row gap={6}>
      <View style={[styles.dot, { backgroundColor: theme.colors[color] }]} />
      <Text variant="caption" color="text" style={styles.riskText}>
        {labelled(t(isWanted ? 'today.pregnancyChance' : 'today.pregnancyRisk'), t(level))}
      </Text>
    </Row>
  );
}

const styles = StyleSheet.create({
  narrow: { gap: 4 },
  wide: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 16 },
  wideHeading: { flexGrow: 1 },
  stats: { flexShrink: 1, flexWrap: 'wrap', columnGap: 8 },
  dot: { width: 8, height: 8, borderRadius: 4 },
  riskText: { fontWeight: '600' },
});
