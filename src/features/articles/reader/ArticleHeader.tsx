/*
 * Draws the top of an article: a cover, the title and description, a line with author and date,
 * and a row of tags that scrolls sideways. Every part but the cover's frame depends on its data,
 * so an article without a picture, translation or tags simply has fewer parts.
 */
import type { Article } from '@ambrel/api-client';
import { dateInWords } from '@ambrel/domain';
import { Image, ScrollView, StyleSheet, View } from 'react-native';

import { useI18nContext } from '@/i18n';
import { Stack, Text, useTheme } from '@/ui';

export function ArticleHeader({ article }: { article: Article }) {
  const { locale, isRTL } = useI18nContext();
  const { colors, spacing, typography } = useTheme().theme;
  const { imageUrl, translation, authorName, publishedAt, tags } = article;
  // A missing date stays falsy here and is filtered out of the caption below. With an author and
  // no date the line holds the name alone, without a dangling dot.
  const date =
    publishedAt &&
    dateInWords(new Date(publishedAt), locale, { day: 'numeric', month: 'long', year: 'numeric' });

  // The two digits after the colour are its opacity in hex: 33 is 51 of 255, or 20%. This works
  // only while the theme gives the primary colour as six hex digits.
  return (
    <>
      <View style={[styles.cover, { backgroundColor: `${colors.primary}33` }]}>
        {!!imageUrl && (
          <Image source={{ uri: imageUrl }} accessibilityLabel={translation?.title} style={styles.picture} />
        )}
      </View>
      <Stack gap="sm" style={{ padding: spacing.lg, paddingBottom: 0 }}>
        {translation && (
          <Text
            accessibilityRole="header"
            style={[styles.title, { fontSize: typography.sizes.xl, fontFamily: typography.fontFamilyBold }]}>
            {translation.title}
          </Text>
        )}
        {!!translation?.description && <Text color="textSecondary">{translation.description}</Text>}
        <Text variant="caption">
          {[authorName, date]
            .filter(Boolean)
            .map((fact) => (isRTL ? `\u2068${fact}\u2069` : fact)) // a name in other letters would tear the date apart
            .join(' · ')}
        </Text>
        {tags.length > 0 && <TagsRow tags={tags} />}
      </Stack>
    </>
  );
}

/**
 * The tag text is also the React key, so the tags of one article have to differ from each other.
 */
function TagsRow({ tags }: { tags: string[] }) {
  const { colors, borderRadius } = useTheme().theme;
  // 1A is 26 of 255, about 10% opacity, so the pill is paler than the cover.
  const pill = { backgroundColor: `${colors.primary}1A`, borderRadius: borderRadius.full };
  return (
    <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.tags}>
      {tags.map((tag) => (
        <View key={tag} style={[styles.tag, pill]}>
          <Text variant="caption" color="primary">
            {tag}
          </Text>
        </View>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  cover: { width: '100%', height: 200 }, // keeps its room while the picture is on its way
  picture: { width: '100%', height: '100%' },
  title: { lineHeight: 30, fontWeight: '700' },
  tags: { gap: 6 },
  tag: { paddingHorizontal: 10, paddingVertical: 3 },
});
