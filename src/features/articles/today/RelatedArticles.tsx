/*
 * Offers a short list of articles, each opening in the reader when tapped. The hook supplies the
 * articles and the navigation; this code chooses between a placeholder, nothing at all and the
 * list. Entries and placeholders share one frame, so the page moves little when the answer
 * arrives.
 */
import type { Article } from '@ambrel/api-client';
import { Pressable, StyleSheet, View, type ViewStyle } from 'react-native';

import { useI18nContext } from '@/i18n';
import { Badge, ForwardChevron, Row, Skeleton, SkeletonText, Stack, Text, useTheme } from '@/ui';
import { ARTICLES_ASKED_FOR, useRelatedArticles } from './useRelatedArticles';

/**
 * Further tags of an article are left out: of four, the first two are shown.
 */
const TAGS_SHOWN = 2;

/** Articles to go on reading. */
export function RelatedArticles() {
  const { t } = useI18nContext();
  const { spacing } = useTheme().theme;
  const { articles, openArticle, isLoading } = useRelatedArticles();

  if (isLoading) return <ArticlesPlaceholder />;
  // Without articles the heading goes too. The hook gives an empty list whenever it has no data,
  // so a request that brought nothing also ends here.
  if (articles.length === 0) return null;
  return (
    <Stack gap="sm" style={{ marginTop: spacing.sm }}>
      <Text variant="subheading" accessibilityRole="header">
        {t('today.relatedArticles')}
      </Text>
      {articles.map((article) => (
        <Entry key={article.id} article={article} onPress={() => openArticle(article.slug)} />
      ))}
    </Stack>
  );
}

function Entry({ article, onPress }: { article: Article; onPress: () => void }) {
  const { t } = useI18nContext();
  const { colors } = useTheme().theme;
  const frame = useArticleFrame();
  const { slug, translation, tags } = article;
  // The slug stands in only when there is no translation or title at all; an empty title would
  // stay empty.
  const title = translation?.title ?? slug;
  // The whole card is one link, and its spoken label carries just the title, not the description
  // or tags.
  return (
    <Pressable
      accessibilityRole="link"
      accessibilityLabel={t('a11y.readArticle', { title })}
      onPress={onPress}
      style={({ pressed }) => [frame, styles.entry, pressed && styles.pressed]}>
      <Stack gap="xs" style={styles.texts}>
        <Text style={styles.title}>{title}</Text>
        {!!translation?.description && (
          <Text variant="caption" numberOfLines={2}>
            {translation.description}
          </Text>
        )}
        {tags.length > 0 && (
          <Row gap="xs" wrap>
            {tags.slice(0, TAGS_SHOWN).map((tag) => (
              <Badge key={tag} label={tag} />
            ))}
          </Row>
        )}
      </Stack>
      <ForwardChevron color={colors.primary} />
    </Pressable>
  );
}

/**
 * Draws as many cards as the hook asks for, so both follow the same constant. The bars stand for
 * the title, two lines of description and the tags.
 */
function ArticlesPlaceholder() {
  const { spacing } = useTheme().theme;
  const frame = useArticleFrame();
  return (
    <Stack gap="sm" style={{ marginTop: spacing.sm }}>
      <Skeleton width="45%" height={22} />
      {Array.from({ length: ARTICLES_ASKED_FOR }, (_, entry) => (
        <View key={entry} style={[frame, { gap: spacing.sm }]}>
          <Skeleton width="70%" height={18} />
          <SkeletonText lines={2} lineHeight={13} />
          <Skeleton width="35%" height={18} />
        </View>
      ))}
    </Stack>
  );
}

/**
 * A hook and not a static style, because the colours, radius and padding come from the current
 * theme.
 */
function useArticleFrame(): ViewStyle {
  const { colors, borderRadius, spacing } = useTheme().theme;
  return {
    backgroundColor: colors.surface,
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: borderRadius.md,
    padding: spacing.md,
  };
}

/**
 * The texts take the spare width, which keeps the chevron at the end of the card.
 */
const styles = StyleSheet.create({
  entry: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  pressed: { opacity: 0.7 },
  texts: { flex: 1 },
  title: { fontWeight: '700' },
});
