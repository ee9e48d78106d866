/*
 * Shows a cell for each week the hook supplies, with a viewer for the chosen photo and a collage
 * to share. Data, selection and uploads live in useBumpPhotoGallery; the cells report a view or an
 * add to it, and its new state comes back as props. The selected photo alone opens and closes the
 * viewer. Cells, collage and viewer all report pictures that fail to load to the same handler.
 */
import { dateInWords } from '@ambrel/domain';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { useI18nContext } from '@/i18n';
import { Button, ErrorRetry, IconButton, PictureViewer, Row, Skeleton, Stack, Text, useTheme } from '@/ui';
import { BumpCollage } from './BumpCollage';
import { useBrokenPictures } from './useBrokenPictures';
import { useBumpPhotoGallery } from './useBumpPhotoGallery';
import { WeekCell } from './WeekCell';

const COLUMNS = 4;

/** A photo of her belly for every week, and all of them in one picture. */
export function BumpPhotoGallery() {
  const { t } = useI18nContext();
  const gallery = useBumpPhotoGallery();
  const handlePictureError = useBrokenPictures();
  // uploadingWeek is null when nothing uploads. While it has a value, it marks one cell as busy
  // and disables adding in all the others, but photos can still be opened and deleted.
  const { currentWeek, photoCount, uploadingWeek, selectedPhoto } = gallery;

  if (gallery.isLoading) return <Placeholder />;
  if (gallery.hasFailed) return <ErrorRetry onRetry={gallery.refetch} />;
  // The collage is mounted along with its button from two photos on, not at the press, because its
  // pictures have to be loaded before they can be captured. The viewer is always mounted and gets
  // no url while nothing is selected, so each text made from the photo needs a fallback.
  return (
    <Stack gap="md">
      <Text color="textSecondary">
        {t('bumpGallery.photoCount', { count: photoCount })}
        {currentWeek > 0 && ` · ${t('bumpGallery.currentWeek', { week: currentWeek })}`}
      </Text>
      <Grid>
        {gallery.gridCells.map((cell) => (
          <WeekCell
            key={cell.week}
            {...cell}
            isCurrent={cell.week === currentWeek}
            isUploading={cell.week === uploadingWeek}
            disabled={uploadingWeek !== null}
            onView={gallery.setSelectedPhoto}
            onAdd={gallery.pickAndUploadForWeek}
            onPictureError={handlePictureError}
          />
        ))}
      </Grid>
      {photoCount >= 2 && (
        <>
          <Button
            title={t('bumpGallery.shareProgress')}
            variant="outline"
            icon="share-outline"
            onPress={gallery.shareCollage}
          />
          <BumpCollage
            photos={gallery.photosForShare}
            viewRef={gallery.collageRef}
            onPictureError={handlePictureError}
          />
        </>
      )}
      <PictureViewer
        url={selectedPhoto?.imageUrl}
        title={selectedPhoto ? t('bumpGallery.weekLabel', { week: selectedPhoto.week }) : undefined}
        accessibilityLabel={selectedPhoto ? t('bumpGallery.weekLabel', { week: selectedPhoto.week }) : ''}
        caption={selectedPhoto ? dateInWords(new Date(selectedPhoto.createdAt)) : undefined}
        action={selectedPhoto && <DeleteButton onPress={() => gallery.deletePhoto(selectedPhoto.id)} />}
        onError={() => selectedPhoto && handlePictureError(selectedPhoto.imageUrl)}
        onClose={() => gallery.setSelectedPhoto(null)}
      />
    </Stack>
  );
}

/**
 * Passed to the viewer as its action only while a photo is selected, so the id it deletes is
 * always there.
 */
function DeleteButton({ onPress }: { onPress: () => void }) {
  const { t } = useI18nContext();
  const { colors } = useTheme().theme;
  return (
    <IconButton
      icon="trash-outline"
      size={24}
      color={colors.background} // as all that stands on the dark ground beside a picture
      accessibilityLabel={t('common.delete')}
      onPress={onPress}
    />
  );
}

/** As many rows as it takes. The last one is filled up, so that its cells are as wide as the others. */
function Grid({ children }: { children: ReactNode[] }) {
  // Ten children give 3 rows. The last reads indexes 8 to 11, and 10 and 11 are undefined, which
  // React renders as nothing inside a view that still takes its width. Children are found by
  // index, so they must come as one flat array.
  const rows = Math.ceil(children.length / COLUMNS);
  return (
    <Stack gap={6}>
      {Array.from({ length: rows }, (_, row) => (
        <Row key={row} gap={6} align="stretch">
          {Array.from({ length: COLUMNS }, (_, column) => (
            <View key={column} style={styles.cell}>
              {children[row * COLUMNS + column]}
            </View>
          ))}
        </Row>
      ))}
    </Stack>
  );
}

/**
 * Uses the same Grid as the photos, so the layout hardly moves when they arrive: 12 cells make
 * three full rows.
 */
function Placeholder() {
  return (
    <Stack gap="md">
      <Skeleton width={180} height={20} />
      <Grid>
        {Array.from({ length: 12 }, (_, i) => (
          <Skeleton key={i} style={styles.placeholder} />
        ))}
      </Grid>
    </Stack>
  );
}

/**
 * A cell gets its width from flex and its height from the aspect ratio, so it is square on any
 * screen. The placeholder has no height of its own and fills that square.
 */
const styles = StyleSheet.create({
  cell: { flex: 1, aspectRatio: 1 },
  placeholder: { height: '100%' },
});
