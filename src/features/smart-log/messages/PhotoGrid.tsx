import { Image, StyleSheet, View } from 'react-native';

const MAX_PHOTOS = 4;

/** One photo large, two side by side, more in two rows. */
export function PhotoGrid({ imageUrls }: { imageUrls: string[] }) {
  const photos = imageUrls.slice(0, MAX_PHOTOS);
  if (photos.length === 1) {
    return <Image source={{ uri: photos[0] }} accessibilityLabel="Attached photo" style={styles.only} />;
  }
  const height = photos.length === 2 ? 120 : 100;
  return (
    <View style={styles.grid}>
      {photos.map((uri, index) => (
        <Image
          key={uri}
          source={{ uri }}
          accessibilityLabel={`Attached photo ${index + 1}`}
          style={[styles.photo, { height }]}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  only: { width: 240, maxWidth: '100%', height: 200, marginBottom: 8, borderRadius: 8 },
  grid: { width: 240, maxWidth: '100%', flexDirection: 'row', flexWrap: 'wrap', gap: 4, marginBottom: 8 },
  photo: { flexGrow: 1, flexBasis: '48%', borderRadius: 8 },
});
