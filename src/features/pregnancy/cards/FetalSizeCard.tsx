/*
 * Compares the baby's size this week with a fruit, by picture, name and measures. The hook
 * delivers the size; the card itself remembers only which picture failed, and shows the fruit's
 * emoji in its place.
 */
import { useState } from 'react';
import { Image, StyleSheet } from 'react-native';

import { useI18nContext } from '@/i18n';
import { Card, Skeleton, Text, useTheme } from '@/ui';
import { useFetalSizeCard } from './useFetalSizeCard';

/** How big her baby is this week. */
export function FetalSizeCard() {
  const { t } = useI18nContext();
  const { colors, spacing } = useTheme().theme;
  const { size, isLoading } = useFetalSizeCard();
  // Keeps the address instead of a plain flag, so that one failure doesn't rule out the next
  // picture: when the address changes, the comparison fails and the new image is tried.
  const [failedUrl, setFailedUrl] = useState<string | null>(null);
  const cardStyle = [styles.card, { gap: spacing.sm }];

  if (isLoading)
    return (
      <Card style={[cardStyle, styles.placeholder]}>
        <Skeleton height={PICTURE} width={PICTURE} borderRadius={PICTURE / 2} />
        <Skeleton height={14} width={200} />
        <Skeleton height={12} width={120} />
      </Card>
    );
  if (!size) return null;

  // The measures are left out when neither length nor weight is above zero; the comparison with
  // the fruit still stands.
  const { fruit, fruitKey, lengthCm, weightG, imageUrl } = size;
  return (
    <Card style={cardStyle}>
      {imageUrl === failedUrl ? (
        <Text aria-hidden style={styles.emoji}>
          {fruit}
        </Text>
      ) : (
        <Image
          source={{ uri: imageUrl }}
          onError={() => setFailedUrl(imageUrl)}
          style={[styles.picture, { backgroundColor: colors.surface }]}
        />
      )}
      <Text align="center">{t('today.babySizeOf', { fruit: t(fruitKey) })}</Text>
      {(lengthCm > 0 || weightG > 0) && (
        <Text variant="caption" align="center">
          {t('today.fetalMeasurements', { length: lengthCm, weight: weightG })}
        </Text>
      )}
    </Card>
  );
}

/**
 * Half of this is the corner radius, which makes the picture and its placeholder round.
 */
const PICTURE = 120;

const styles = StyleSheet.create({
  placeholder: { minHeight: 206 }, // that of the card with its measures
  card: { alignItems: 'center' },
  picture: { width: PICTURE, height: PICTURE, borderRadius: PICTURE / 2 },
  emoji: { fontSize: 48, lineHeight: 56 },
});
