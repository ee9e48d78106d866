/*
 * Shows two numbers worked out from her birth date side by side, each with a label and a short
 * text. The date from useBirthDate decides whether there is a card at all; each number then picks
 * its own text by key, and NumerologyBadge draws both in the same way.
 */
import { dateOfDay, getLifePathNumber, getPersonalDayNumber, textKey } from '@ambrel/domain';
import { StyleSheet } from 'react-native';

import { useI18nContext } from '@/i18n';
import { useToday } from '@/shell';
import { legibleColor, Row, Stack, Text, useTheme, withOpacity } from '@/ui';
import { StarCard } from './StarCard';
import { useBirthDate } from './useBirthDate';

export function NumerologyCard() {
  const { t } = useI18nContext();
  const today = useToday();
  const birthDate = useBirthDate('esotericNumerologyEnabled');
  // Null stands alike for a card switched off, a missing birth date and one that cannot be read.
  // The hooks are called above this return, so that their order is the same on each render; a hook
  // added below it would break that.
  if (!birthDate) return null;

  // The number becomes the last part of a text key: 7 reads esoteric.numerology.lifePath.7. A
  // number without such a text has no blurb to show.
  const lifePath = getLifePathNumber(birthDate);
  const personalDay = getPersonalDayNumber(birthDate, dateOfDay(today));
  return (
    <StarCard title={t('esoteric.numerologyTitle')}>
      <Row gap="sm" align="stretch">
        <NumerologyBadge
          value={lifePath}
          label={t('esoteric.numerology.lifePathLabel')}
          blurb={t(textKey(`esoteric.numerology.lifePath.${lifePath}`))}
        />
        <NumerologyBadge
          value={personalDay}
          label={t('esoteric.numerology.personalDayLabel')}
          blurb={t(textKey(`esoteric.numerology.personalDay.${personalDay}`))}
        />
      </Row>
    </StarCard>
  );
}

interface NumerologyBadgeProps {
  value: number;
  label: string;
  blurb: string;
}

function NumerologyBadge({ value, label, blurb }: NumerologyBadgeProps) {
  const { colors, spacing, borderRadius } = useTheme().theme;
  const accent = colors.discoveryAccent;
  // Border and fill take the accent itself, thinned out; the digits and the label take the colour
  // that legibleColor derives from it.
  const color = legibleColor(accent, colors);
  return (
    <Stack
      gap="xs"
      style={[
        styles.badge,
        {
          padding: spacing.sm,
          borderRadius: borderRadius.sm,
          borderColor: withOpacity(accent, 0.19),
          backgroundColor: withOpacity(accent, 0.1),
        },
      ]}>
      <Row align="baseline" wrap style={{ columnGap: spacing.xs }}>
        <Text style={[styles.number, { color }]}>{value}</Text>
        <Text variant="caption" style={[styles.label, { color }]}>
          {label}
        </Text>
      </Row>
      <Text variant="caption">{blurb}</Text>
    </Stack>
  );
}

const styles = StyleSheet.create({
  badge: { flex: 1, borderWidth: 1 },
  number: { fontSize: 28, lineHeight: 32, fontWeight: '700' },
  label: { flexShrink: 1, fontWeight: '600' },
});
