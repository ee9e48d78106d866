/*
 * Shows a strip of pictures for a personality type and opens the pressed one in a dialog.
 * `selected` is the one piece of state: it decides whether the dialog is open and which picture it
 * holds. `useImageGallery` supplies the pictures and does the saving and sharing, while the
 * components here lay them out and pass on the presses.
 */
import { useState } from 'react';
import { Image, Pressable, ScrollView, StyleSheet } from 'react-native';

import { useI18nContext } from '@/i18n';
import { Button, Dialog, Stack, Text, useTheme } from '@/ui';
import { useImageGallery, type GalleryImage } from './useImageGallery';

/** The pictures of a personality type. One of them can become her avatar. */
export function MbtiImageGallery({ type }: { type: string }) {
  const { t } = useI18nContext();
  const { spacing, borderRadius } = useTheme().theme;
  // `handleShare` takes no picture: it shares the link of the type, whichever tile is open.
  const { images, typeName, handleSetAvatar, handleShare, settingAvatar } = useImageGallery(type);
  const [selected, setSelected] = useState<GalleryImage | null>(null);
  // Stands below the hooks, which must run on every render. A type without known pictures shows
  // nothing at all, not even the caption.
  if (images.length === 0) return null;

  const close = () => setSelected(null);
  // Starts the upload and closes at once without waiting for it. The button's loading state
  // therefore shows when a picture is opened while an upload still runs.
  const setAvatar = () => {
    if (selected) void handleSetAvatar(selected.url);
    close();
  };
  return (
    <Stack gap="sm">
      <Text variant="caption" color="primary" style={styles.strong}>
        {t('mbti.yourImages')}
      </Text>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        style={styles.strip}
        contentContainerStyle={{ gap: spacing.xs }}>
        {images.map((image) => (
          <Tile key={image.key} image={image} onPress={() => setSelected(image)} />
        ))}
      </ScrollView>
      <Dialog visible={selected !== null} onClose={close} title={typeName}>
        <Stack gap="md" style={styles.preview}>
          <Image
            source={{ uri: selected?.url }}
            style={[styles.picture, { borderRadius: borderRadius.md }]}
          />
          <Button
            title={t('mbti.useAsAvatar')}
            icon="person-circle-outline"
            loading={settingAvatar}
            onPress={setAvatar}
          />
          <Button title={t('mbti.shareToStory')} icon="share-outline" variant="quiet" onPress={handleShare} />
          <Button title={t('common.close')} variant="plain" onPress={close} />
        </Stack>
      </Dialog>
    </Stack>
  );
}

/**
 * The label is on the pressable, so a screen reader announces the tile as one button.
 */
function Tile({ image: { url, label }, onPress }: { image: GalleryImage; onPress: () => void }) {
  const { colors, borderRadius } = useTheme().theme;
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={label}
      onPress={onPress}
      style={({ pressed }) => [
        styles.tile,
        { backgroundColor: colors.surface, borderColor: colors.border, borderRadius: borderRadius.md },
        pressed && styles.pressed,
      ]}>
      <Image source={{ uri: url }} resizeMode="contain" style={styles.thumbnail} />
      <Text color="textSecondary" align="center" style={styles.label}>
        {label}
      </Text>
    </Pressable>
  );
}

/**
 * A tile of 100 less twice 6 of padding and twice 1 of border leaves 86, enough for the thumbnail
 * of 84. `flexGrow: 0` keeps the strip from taking up spare height. A remote image brings no size
 * of its own, so `picture` gets its height from the width through `aspectRatio`, up to 280 by 280.
 */
const styles = StyleSheet.create({
  strong: { fontWeight: '700' },
  strip: { flexGrow: 0 },
  tile: { width: 100, padding: 6, gap: 4, alignItems: 'center', borderWidth: 1 },
  pressed: { opacity: 0.7 },
  thumbnail: { width: 84, height: 84 },
  label: { fontSize: 10, lineHeight: 13 },
  preview: { alignItems: 'stretch' },
  picture: { width: '100%', maxWidth: 280, aspectRatio: 1, alignSelf: 'center' },
});
