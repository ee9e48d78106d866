/*
 * Draws one article as a pressable row, with its cover beside the title, a few tags and the
 * description. Whatever an article lacks is left out or replaced, so one without translation, tags
 * or picture still gives a full card. The press is handed to the caller.
 */
import type { Article } from '@ambrel/api-client';
import { Image, Pressable, StyleSheet, View } from 'react-native';

import { Badge, Glyph, Row, Stack, Text, useTheme } from '@/ui';

/**
 * Further tags are dropped without a hint: of four, the first two in the article's own order are
 * shown.
 */
const SHOWN_TAGS = 2;

interface ArticleCardProps {
  article: Article;
  onPress: () => void;
}

export function ArticleCard({ article, onPress }: ArticleCardProps) {
  const { colors, spacing, borderRadius } = useTheme().theme;
  const { slug, imageUrl, tags, translation } = article;
  // With || an empty title falls back to the slug as well, not just a missing one. The same text
  // serves as the label for screen readers, so the button is never without a name as long as there
  // is a slug.
  const title = translation?.title || slug;
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={title}
      onPress={onPress}
      style={({ pressed }) => [
        styles.card,
        {
          gap: spacing.md,
          padding: spacing.sm,
          backgroundColor: colors.surface,
          borderColor: colors.border,
          borderRadius: borderRadius.md,
        },
        pressed && styles.pressed,
      ]}>
      <Cover imageUrl={imageUrl} />
      <Stack gap="xs" style={styles.texts}>
        <Text numberOfLines={3} style={styles.title}>
          {title}
        </Text>
        {tags.length > 0 && (
          <Row gap="xs" wrap>
            {tags.slice(0, SHOWN_TAGS).map((tag) => (
              <Badge key={tag} label={tag} />
            ))}
          </Row>
        )}
        {!!translation?.description && (
          <Text variant="caption" numberOfLines={2}>
            {translation.description}
          </Text>
        )}
      </Stack>
    </Pressable>
  );
}

/**
 * The box keeps its size with or without a picture, so the texts of all cards start at the same
 * place.
 */
function Cover({ imageUrl }: { imageUrl: string | null }) {
  const { colors } = useTheme().theme;
  return (
    <View style={[styles.cover, { backgroundColor: colors.background }]}>
      {imageUrl ? (
        <Image source={{ uri: imageUrl }} style={styles.picture} />
      ) : (
        <Glyph name="newspaper-outline" size={32} color={colors.textSecondary} />
      )}
    </View>
  );
}

/**
 * The overflow of the cover clips the picture to its rounded corners. The texts take the width
 * that the cover leaves, which makes long titles wrap.
 */
const styles = StyleSheet.create({
  card: { flex: 1, flexDirection: 'row', alignItems: 'center', borderWidth: 1 },
  pressed: { opacity: 0.85 },
  cover: {
    width: 80,
    height: 80,
    borderRadius: 8,
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
  },
  picture: { width: '100%', height: '100%' },
  texts: { flex: 1 },
  title: { fontSize: 15, lineHeight: 20, fontWeight: '700' },
});
