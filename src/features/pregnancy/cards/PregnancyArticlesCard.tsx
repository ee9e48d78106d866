/*
 * Renders this week's articles as a card of pressable rows. The hook supplies the week, the list
 * and the navigation; the card chooses between a skeleton, nothing and the list, and a row just
 * reports its press, so that the slug to open stays with the card.
 */
import type { Article } from '@ambrel/api-client';
import { Pressable, StyleSheet, View } from 'react-native';

import { useI18nContext } from '@/i18n';
import { Card, ForwardChevron, SkeletonText, Text, useTheme } from '@/ui';
import { usePregnancyArticlesCard } from './usePregnancyArticlesCard';

/** What to read in this week of pregnancy. */
export function PregnancyArticlesCard() {
  const { t } = useI18nContext();
  const { spacing } = useTheme().theme;
  const { currentWeek, articles, openArticle, isLoading } = usePregnancyArticlesCard();

  // Loading is checked before emptiness, because the list is empty while it loads too, and the
  // card would vanish and then pop in.
  if (isLoading)
    return (
      <Card>
        <SkeletonText />
      </Card>
    );
  // An unknown week ends here as well: the hook then keeps its article query disabled and hands
  // over an empty list.
  if (articles.length === 0) return null;

  return (
    <Card style={{ gap: spacing.sm }}>
      <Text variant="subheading">{t('today.weekArticles', { week: currentWeek })}</Text>
      {articles.map((article) => (
        <ArticleRow key={article.id} article={article} onPress={() => openArticle(article.slug)} />
      ))}
    </Card>
  );
}

function ArticleRow({ article, onPress }: { article: Article; onPress: () => void }) {
  const { slug, translation } = article;
  // Without a translation the slug serves as both the visible title and the accessibility label.
  const title = translation?.title ?? slug;
  return (
    <Pressable
      accessibilityRole="link"
      accessibilityLabel={title}
      onPress={onPress}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}>
      <View style={styles.texts}>
        <Text numberOfLines={2}>{title}</Text>
        {!!translation?.description && (
          <Text variant="caption" numberOfLines={2}>
            {translation.description}
          </Text>
        )}
      </View>
      <ForwardChevron />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 44 },
  pressed: { opacity: 0.7 },
  texts: { flex: 1 },
});
