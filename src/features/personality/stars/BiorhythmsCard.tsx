/*
 * Shows three biorhythm values for today as bars, worked out from her birth date. `calcBiorhythms`
 * gives all three at once, and the card draws a `BiorhythmBar` for each. Without a birth date it
 * draws nothing.
 */
import { calcBiorhythms, dateOfDay } from '@ambrel/domain';
import { StyleSheet, View } from 'react-native';

import { useI18nContext } from '@/i18n';
import { useToday } from '@/shell';
import { Card, Row, Stack, Text, useTheme } from '@/ui';
import { useBirthDate } from './useBirthDate';

const BIORHYTHM_COLORS = { physical: '#ef4444', emotional: '#3b82f6', intellectual: '#22c55e' } as const;
/**
 * Sets the order of the bars. Each name is also the key to its value, its colour and its label, so
 * it must match all three.
 */
const RHYTHMS = ['physical', 'emotional', 'intellectual'] as const;

export function BiorhythmsCard() {
  const { t } = useI18nContext();
  const { spacing } = useTheme().theme;
  const today = useToday();
  const birthDate = useBirthDate('esotericBiorhythmsEnabled');
  if (!birthDate) return null;

  const values = calcBiorhythms(birthDate, dateOfDay(today));
  return (
    <Card style={{ gap: spacing.sm }}>
      <Text variant="subheading" accessibilityRole="header">
        {t('calendar.biorhythmsToday')}
      </Text>
      {RHYTHMS.map((rhythm) => (
        <BiorhythmBar
          key={rhythm}
          label={t(`calendar.${rhythm}`)}
          value={values[rhythm]}
          color={BIORHYTHM_COLORS[rhythm]}
        />
      ))}
    </Card>
  );
}

/** Empty at -100 and full at 100. */
function BiorhythmBar({ label, value, color }: { label: string; value: number; color: string }) {
  const { colors, borderRadius } = useTheme().theme;
  // The scale from -100 to 100 is moved to 0 to 100 for the width: 40 gives (40 + 100) / 2 = 70%,
  // 0 gives half a bar. In the text 40 reads +40%, zero has no sign and a negative value brings
  // its own minus.
  return (
    <Stack gap="xs">
      <Row align="stretch" justify="space-between">
        <Text variant="caption" color="text">
          {label}
        </Text>
        <Text variant="caption">{`${value > 0 ? '+' : ''}${value}%`}</Text>
      </Row>
      <View style={[styles.track, { backgroundColor: colors.border, borderRadius: borderRadius.full }]}>
        <View
          style={[
            styles.fill,
            {
              width: `${Math.round((value + 100) / 2)}%`,
              backgroundColor: color,
              borderRadius: borderRadius.full,
            },
          ]}
        />
      </View>
    </Stack>
  );
}

/**
 * `overflow: 'hidden'` clips the fill to the rounded ends of the track, which matters when the
 * fill is very short.
 */
const styles = StyleSheet.create({
  track: { height: 8, overflow: 'hidden' },
  fill: { height: 8, opacity: 0.7 },
});
