import { Pressable, StyleSheet, View } from 'react-native';

import { useI18nContext } from '@/i18n';
import { Card, Row, Text, useTheme, type ReaderFocus } from '@/ui';
import type { MissedMedication } from './medicationDays';

interface MissedWarningBannerProps {
  missed: MissedMedication;
  focus: ReaderFocus;
  onMarkTaken: () => void;
  onMarkMissed: () => void;
  onMarkSkipped: () => void;
  isTaking: boolean;
}

/** Asks what became of yesterday's dose. */
export function MissedWarningBanner({
  missed: { name },
  focus,
  onMarkTaken,
  onMarkMissed,
  onMarkSkipped,
  isTaking,
}: MissedWarningBannerProps) {
  const { t } = useI18nContext();
  const { colors, spacing } = useTheme().theme;
  return (
    <Card variant="accent" accentColor={colors.warning} style={{ gap: spacing.sm }}>
      <Text {...focus}>{t('medications.yesterdayMissed', { name })}</Text>
      <Row gap="sm" wrap>
        <Answer
          label={t('medications.markRetrospectively')}
          accessibilityLabel={t('a11y.markMedLate', { name })}
          tone="success"
          isTaken
          disabled={isTaking}
          onPress={onMarkTaken}
        />
        <Answer
          label={t('medications.markMissed')}
          accessibilityLabel={t('a11y.markMedMissed', { name })}
          tone="error"
          disabled={isTaking}
          onPress={onMarkMissed}
        />
        <Answer
          label={t('medications.markSkipped')}
          accessibilityLabel={t('a11y.markMedSkipped', { name })}
          tone="textSecondary"
          disabled={isTaking}
          onPress={onMarkSkipped}
        />
      </Row>
    </Card>
  );
}

interface AnswerProps {
  label: string;
  accessibilityLabel: string;
  tone: 'success' | 'error' | 'textSecondary';
  /** Bears a dot of its colour, and its words in that of other texts. */
  isTaken?: boolean;
  disabled: boolean;
  onPress: () => void;
}

function Answer({ label, accessibilityLabel, tone, isTaken = false, disabled, onPress }: AnswerProps) {
  const { colors, borderRadius } = useTheme().theme;
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={accessibilityLabel}
      accessibilityState={{ disabled }}
      onPress={onPress}
      style={({ pressed }) => [
        styles.answer,
        { borderRadius: borderRadius.md, backgroundColor: colors[tone] + (pressed ? 'CC' : '20') },
        disabled && styles.disabled,
      ]}>
      {isTaken && <View style={[styles.dot, { backgroundColor: colors[tone] }]} />}
      <Text variant="caption" color={isTaken ? 'text' : tone}>
        {label}
      </Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  answer: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    minHeight: 44,
    paddingHorizontal: 12,
  },
  dot: { width: 8, height: 8, borderRadius: 4 },
  disabled: { opacity: 0.6 },
});
