import { Image, StyleSheet } from 'react-native';
import { Row } from '@/ui';

const MAX_PHOTOS = 4;

/** One photo large, two side by side, more in two rows. */
export function PhotoGrid({ imageUrls }: { imageUrls: string[] }) {
  const photos = imageUrls.slice(0, MAX_PHOTOS);
  if (photos.length === 1) {
    return <Image source={{ uri: photos[0] }} accessibilityLabel="Attached photo" style={styles.only} />;
  }
  const height = photos.length === 2 ? 120 : 100;
  return (
    <Row gap="xs" wrap style={styles.grid}>
      {photos.map((uri, index) => (
        <Image
          key={uri}
          source={{ uri }}
          accessibilityLabel={`Attached photo ${index + 1}`}
          style={[styles.photo, { height }]}
        />
      ))}
    </Row>
  );
}

const styles = StyleSheet.create({
  only: { width: 240, maxWidth: '100%', height: 200, marginBottom: 8, borderRadius: 8 },
  grid: { width: 240, maxWidth: '100%', marginBottom: 8 },
  photo: { flexGrow: 1, flexBasis: '48%', borderRadius: 8 },
});
