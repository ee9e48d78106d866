/*
 * Shows the zodiac sign for her birth date: symbol, name, element and a short text. The sign is
 * worked out once and is the key to all four, so they can't disagree.
 */
import { getZodiacSign, ZODIAC_ELEMENTS, ZODIAC_SYMBOLS } from '@ambrel/domain';
import { StyleSheet, View } from 'react-native';

import { useI18nContext } from '@/i18n';
import { Row, Stack, Text, useTheme, withOpacity } from '@/ui';
import { StarCard } from './StarCard';
import { useBirthDate } from './useBirthDate';

export function AstrologyCard() {
  const { t } = useI18nContext();
  const { colors, borderRadius } = useTheme().theme;
  // Asked for under the name of this card's setting. Without a date there is no card, and the sign
  // below may count on having one.
  const birthDate = useBirthDate('esotericAstrologyEnabled');
  if (!birthDate) return null;

  const sign = getZodiacSign(birthDate);
  const tile = { backgroundColor: withOpacity(colors.discoveryAccent, 0.12), borderRadius: borderRadius.sm };
  return (
    <StarCard title={t('esoteric.astrologyTitle')}>
      <Row gap="sm">
        <View style={[styles.tile, tile]}>
          <Text color="discoveryAccent" aria-hidden style={styles.symbol}>
            {ZODIAC_SYMBOLS[sign]}
            {'\uFE0E' /* as a letter, in our colour, and not as a picture */}
          </Text>
        </View>
        <Stack gap={2} style={styles.texts}>
          <Text style={styles.name}>{t(`esoteric.zodiac.${sign}.name`)}</Text>
          <Text variant="caption">{t(`esoteric.element.${ZODIAC_ELEMENTS[sign]}`)}</Text>
        </Stack>
      </Row>
      <Text color="textSecondary">{t(`esoteric.zodiac.${sign}.blurb`)}</Text>
    </StarCard>
  );
}

/**
 * `flex: 1` gives the texts the width left beside the tile, so that long ones wrap. The symbol's
 * line height of 30 fits the tile's 44.
 */
const styles = StyleSheet.create({
  tile: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  symbol: { fontSize: 26, lineHeight: 30 },
  texts: { flex: 1 },
  name: { fontWeight: '600' },
});
