/*
 * Shows a card that opens her bump photos, with the latest photo or a camera sign beside a line of
 * text. A hook supplies the photo, the current week and the handlers; the card only chooses
 * between loading, nothing and the full row. The text asks for a photo of the current week until
 * there is one.
 */
import type { BumpPhoto } from '@ambrel/api-client';
import { Image, StyleSheet, View } from 'react-native';

import { useI18nContext } from '@/i18n';
import { Card, ForwardChevron, Glyph, Skeleton, Stack, Text, useTheme } from '@/ui';
import { useBumpPhotoCard } from './useBumpPhotoCard';

/** The way to her bump photos, with the latest one. */
export function BumpPhotoCard() {
  const { t } = useI18nContext();
  const { colors, borderRadius } = useTheme().theme;
  const { latestPhoto, currentWeek, hasPhotoThisWeek, ...card } = useBumpPhotoCard();

  // The placeholder uses the same square and row style as the finished card, which keeps the
  // layout steady while loading.
  if (card.isLoading)
    return (
      <Card style={styles.row}>
        <Skeleton height={SQUARE} width={SQUARE} borderRadius={borderRadius.sm} />
        <Stack gap="xs">
          <Skeleton height={14} width={140} />
          <Skeleton height={12} width={100} />
        </Stack>
      </Card>
    );
  // Without a current week there is nothing to ask a photo for, so the whole card is left out,
  // even if older photos exist.
  if (!currentWeek) return null;

  return (
    <Card pressable onPress={card.openPhotos} style={styles.row}>
      {latestPhoto ? (
        <Thumbnail photo={latestPhoto} onError={card.handlePictureError} />
      ) : (
        <View
          style={[styles.square, { borderRadius: borderRadius.sm, backgroundColor: `${colors.primary}15` }]}>
          <Glyph name="camera-outline" size={28} color={colors.primary} />
        </View>
      )}
      <Stack gap={2} style={styles.texts}>
        <Text variant="subheading">{t('today.bumpPhotos')}</Text>
        {hasPhotoThisWeek ? (
          <Text variant="caption">{t('today.bumpPhotoTaken')}</Text>
        ) : (
          <Text variant="caption" color="primary">
            {t('today.addWeekPhoto', { week: currentWeek })}
          </Text>
        )}
      </Stack>
      <ForwardChevron />
    </Card>
  );
}

/**
 * The band names the week of the photo itself, which can be earlier than the current one. A
 * picture that fails to load is reported to the hook, which decides what is shown next.
 */
function Thumbnail({ photo, onError }: { photo: BumpPhoto; onError: () => void }) {
  const { t } = useI18nContext();
  const { colors, borderRadius } = useTheme().theme;
  return (
    <View style={[styles.square, { borderRadius: borderRadius.sm, backgroundColor: colors.surface }]}>
      <Image source={{ uri: photo.imageUrl }} onError={onError} style={StyleSheet.absoluteFill} />
      <View style={[styles.week, { backgroundColor: colors.primary }]}>
        <Text
          variant="caption"
          color="background"
          maxFontSizeMultiplier={1.2}
          align="center"
          style={styles.weekText}>
          {t('today.weekNumber', { week: photo.week })}
        </Text>
      </View>
    </View>
  );
}

/**
 * Has to stand above the styles, which read it as soon as the module loads.
 */
const SQUARE = 64;

/**
 * The square clips its content, so the picture and the week band follow the rounded corners. The
 * band is pinned by start and end, which also suits right-to-left layouts, and its small text has
 * a capped font scale to stay within the square.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  square: {
    width: SQUARE,
    height: SQUARE,
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
  },
  week: { position: 'absolute', bottom: 0, start: 0, end: 0, paddingVertical: 2 },
  weekText: { fontSize: 10, lineHeight: 13 },
  texts: { flex: 1 },
});
