/*
 * Tells whether the weight gain is on track, above or below its range, and opens the details when
 * pressed. The status arrives ready made through the hook; this side only maps it to an icon, a
 * colour and a sentence.
 */
import { StyleSheet } from 'react-native';

import { useI18nContext } from '@/i18n';
import { Card, ForwardChevron, Icon, Row, SkeletonText, Text, useTheme } from '@/ui';
import { useWeightCorridorCard } from './useWeightCorridorCard';

/** Whether her weight gain is in the recommended range. */
export function WeightCorridorCard() {
  const { t } = useI18nContext();
  const { colors, spacing } = useTheme().theme;
  const { corridor, openCorridor, isLoading } = useWeightCorridorCard();

  if (isLoading)
    return (
      <Card>
        <SkeletonText lines={4} gap={16} />
      </Card>
    );
  // Once loading is over, a missing corridor hides the card, whatever the reason for its absence.
  if (!corridor) return null;

  // `currentWeight` holds the kilograms gained, not what she weighs. It is compared with null
  // below, so a gain of 0 is still shown.
  const { currentWeight, corridorMin, corridorMax } = corridor;
  // A status without an entry of its own gets the looks of `on_track`.
  const { icon, color, text } = looks[corridor.status] ?? looks.on_track;
  return (
    <Card pressable onPress={openCorridor} style={{ gap: spacing.sm }}>
      <Row>
        <Text variant="subheading" style={styles.title}>
          {t('today.weightCorridor')}
        </Text>
        <ForwardChevron />
      </Row>
      <Row gap={6}>
        <Icon name={icon} size={20} color={colors[color]} />
        <Text color={color}>{t(text)}</Text>
      </Row>
      {currentWeight != null && <Text>{t('today.currentWeight', { kg: currentWeight })}</Text>}
      <Text variant="caption">{t('today.corridorRange', { min: corridorMin, max: corridorMax })}</Text>
    </Card>
  );
}

const looks = {
  on_track: { icon: 'checkmark-circle', color: 'success', text: 'today.weightOnTrack' },
  above: { icon: 'arrow-up-circle', color: 'warning', text: 'today.weightAbove' },
  below: { icon: 'arrow-down-circle', color: 'warning', text: 'today.weightBelow' },
} as const;

const styles = StyleSheet.create({
  title: { flex: 1 },
});
