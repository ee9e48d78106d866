import type { BumpPhoto } from '@ambrel/api-client';
import type { RefObject } from 'react';
import { Image, StyleSheet, View } from 'react-native';

import { useI18nContext } from '@/i18n';
import { WEB_ORIGIN } from '@/platform/buildSettings';
import { Row, Text, useTheme } from '@/ui';

const TILE = 200;
const GAP = 4;

interface BumpCollageProps {
  photos: BumpPhoto[];
  viewRef: RefObject<View | null>;
  onPictureError: (url: string) => void;
}

/** The picture that she shares. It lies out of sight, but must be laid out with its photos loaded to be captured. */
export function BumpCollage({ photos, viewRef, onPictureError }: BumpCollageProps) {
  const { t } = useI18nContext();
  const { colors, spacing } = useTheme().theme;
  const columns = Math.ceil(Math.sqrt(photos.length)); // about as wide as it is high
  const width = columns * (TILE + GAP) - GAP;
  return (
    <View aria-hidden importantForAccessibility="no-hide-descendants" style={styles.outOfSight}>
      <View
        ref={viewRef}
        collapsable={false} // Android would have no view of its own to capture
        style={[
          styles.collage,
          { width: width + 2 * spacing.lg, padding: spacing.lg, backgroundColor: colors.background },
        ]}>
        <Text variant="heading" align="center">
          {t('bumpGallery.collageTitle')}
        </Text>
        <Row gap={GAP} wrap>
          {photos.map(({ id, week, imageUrl }) => (
            <View key={id} style={styles.tile}>
              <Image
                source={{ uri: imageUrl }}
                onError={() => onPictureError(imageUrl)}
                style={StyleSheet.absoluteFill}
              />
              <View style={[styles.strip, { backgroundColor: STRIP }]}>
                <Text align="center" style={styles.week}>
                  {t('bumpGallery.weekLabel', { week })}
                </Text>
              </View>
            </View>
          ))}
        </Row>
        <Text variant="caption" align="center" style={styles.footer}>
          {WEB_ORIGIN.replace(/^https?:\/\//, '')}
        </Text>
      </View>
    </View>
  );
}

/** Dark enough for the letters on a white photo. */
const STRIP = '#000000A0';

const styles = StyleSheet.create({
  outOfSight: { position: 'absolute', width: 0, height: 0, overflow: 'hidden' },
  collage: { position: 'absolute', top: 0, start: 0, gap: 8 },
  tile: { width: TILE, height: TILE, borderRadius: 8, overflow: 'hidden' },
  strip: { position: 'absolute', bottom: 0, start: 0, end: 0, paddingVertical: 4 },
  week: { color: '#F0F0F0', fontSize: 12, lineHeight: 16, fontWeight: '600' },
  footer: { marginTop: 4 },
});
