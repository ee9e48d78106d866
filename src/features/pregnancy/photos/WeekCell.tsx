/*
 * Draws one week of the photo grid, either as its photo or as an empty cell that invites her to
 * add one. WeekCell chooses by the photo alone and hands the rest of its props on. Neither kind
 * keeps state: a press is reported with the photo or the week, and the parent answers with new
 * props.
 */
import type { BumpPhoto } from '@ambrel/api-client';
import { ActivityIndicator, Image, Pressable, StyleSheet, View } from 'react-native';

import { useI18nContext } from '@/i18n';
import { Glyph, Text, useTheme } from '@/ui';

interface WeekCellProps {
  week: number;
  photo: BumpPhoto | null;
  isCurrent: boolean;
  /**
   * True just for the week whose picture is uploading, while disabled is true for all weeks during
   * that time.
   */
  isUploading: boolean;
  /** No second photo can be added while one is on its way. */
  disabled: boolean;
  onView: (photo: BumpPhoto) => void;
  onAdd: (week: number) => void;
  onPictureError: (url: string) => void;
}

/**
 * Once a photo arrives for the week, the empty cell is replaced by a different component, and the
 * upload indicator goes with it.
 */
export function WeekCell({ photo, ...props }: WeekCellProps) {
  return photo ? <PhotoCell photo={photo} {...props} /> : <EmptyCell {...props} />;
}

/**
 * Narrows photo to one that exists, so PhotoCell needs no null check. It leaves out disabled on
 * purpose of the type: a photo can be opened during an upload.
 */
type PhotoCellProps = Pick<WeekCellProps, 'week' | 'isCurrent' | 'onView' | 'onPictureError'> & {
  photo: BumpPhoto;
};

function PhotoCell({ week, photo, isCurrent, onView, onPictureError }: PhotoCellProps) {
  const { t } = useI18nContext();
  const { colors, borderRadius } = useTheme().theme;
  // The order of the children is the order in which they are painted: photo, strip with the week,
  // then the frame of the current week. The frame is a layer of its own, since a border on the
  // cell would lie beneath the picture. CC adds an opacity of 80% (204 / 255) to the text colour,
  // which therefore has to be a six-digit hex value.
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={t('bumpGallery.viewWeek', { week })}
      onPress={() => onView(photo)}
      style={({ pressed }) => [
        styles.cell,
        { borderRadius: borderRadius.sm, backgroundColor: colors.surface },
        pressed && styles.pressed,
      ]}>
      <Image
        source={{ uri: photo.imageUrl }}
        onError={() => onPictureError(photo.imageUrl)}
        style={StyleSheet.absoluteFill}
      />
      <View style={[styles.strip, { backgroundColor: `${colors.text}CC` }]}>
        <Text color="background" maxFontSizeMultiplier={1.2} align="center" style={styles.stripText}>
          {week}
        </Text>
      </View>
      {isCurrent && (
        <View
          style={[
            StyleSheet.absoluteFill,
            { borderWidth: 2, borderRadius: borderRadius.sm, borderColor: colors.primary },
          ]}
        />
      )}
    </Pressable>
  );
}

type EmptyCellProps = Pick<WeekCellProps, 'week' | 'isCurrent' | 'isUploading' | 'disabled' | 'onAdd'>;

function EmptyCell({ week, isCurrent, isUploading, disabled, onAdd }: EmptyCellProps) {
  const { t } = useI18nContext();
  const { colors, borderRadius } = useTheme().theme;
  // A key of the theme and not a colour value: Text takes the key itself, while Glyph needs it
  // looked up in colors.
  const color = isCurrent ? 'primary' : 'textSecondary';
  // Both the disabled prop and the aria values are set: the first stops presses, the others tell a
  // screen reader that the cell is unavailable or busy. The border can sit on the cell here, as no
  // picture covers it.
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={t('bumpGallery.addWeek', { week })}
      aria-disabled={disabled}
      aria-busy={isUploading}
      disabled={disabled}
      onPress={() => onAdd(week)}
      style={({ pressed }) => [
        styles.cell,
        {
          borderRadius: borderRadius.sm,
          backgroundColor: colors.surface,
          borderWidth: isCurrent ? 2 : 1,
          borderColor: isCurrent ? colors.primary : colors.border,
        },
        pressed && styles.pressed,
      ]}>
      {isUploading ? (
        <ActivityIndicator color={colors.primary} />
      ) : (
        <>
          <Text color={color} maxFontSizeMultiplier={1.5} style={styles.number}>
            {week}
          </Text>
          <Glyph name="camera-outline" size={16} color={colors[color]} />
        </>
      )}
    </Pressable>
  );
}

/**
 * The hidden overflow cuts the photo and the strip to the rounded corners of the cell, as both
 * reach its edges.
 */
const styles = StyleSheet.create({
  cell: { flex: 1, overflow: 'hidden', alignItems: 'center', justifyContent: 'center', gap: 2 },
  pressed: { opacity: 0.6 },
  number: { fontSize: 11, lineHeight: 15, fontWeight: '600' },
  strip: { position: 'absolute', bottom: 0, start: 0, end: 0, paddingVertical: 2 },
  stripText: { fontSize: 10, lineHeight: 13, fontWeight: '600' },
});
