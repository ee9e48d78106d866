/*
 * Puts the search and the filters above the articles they narrow. One hook holds the state of both
 * halves: the header writes to it, and the body shows what comes of it. The body is either a
 * spinner, an error with a retry, the grid of weeks, a note that nothing was found, or the list of
 * cards.
 */
import { useRouter } from 'expo-router';
import { ActivityIndicator, FlatList, StyleSheet } from 'react-native';

import { useI18nContext } from '@/i18n';
import {
  AnimatedSection,
  ANIMATION,
  ErrorRetry,
  ScreenContainer,
  Stack,
  Text,
  useTabBarRoom,
  useTheme,
} from '@/ui';
import { PregnancyWeekGrid } from '../weeks/PregnancyWeekGrid';
import { ArticleCard } from './ArticleCard';
import { CategoryFilter, SearchBar, TagFilter } from './filters';
import { useArticlesList } from './useArticlesList';
import { useColumns } from './useColumns';

/** The library: searched, narrowed by category and tag, and for a pregnancy week by week. */
export function ArticlesScreen() {
  const { t } = useI18nContext();
  const { spacing } = useTheme().theme;
  const list = useArticlesList();
  // Hides the tag filter. The articles of this category go to the grid of weeks instead of the
  // list.
  const isPregnancy = list.selectedCategory === 'pregnancy';

  // The screen itself doesn't scroll, because the list brings its own scrolling. The header stays
  // in place above it.
  return (
    <ScreenContainer scroll={false}>
      <Stack gap="md" style={[styles.header, { padding: spacing.lg, paddingBottom: spacing.md }]}>
        <Text variant="heading" accessibilityRole="header">
          {t('tabs.articles')}
        </Text>
        <SearchBar
          value={list.search}
          onChangeText={list.setSearch}
          placeholder={t('articles.searchPlaceholder')}
        />
        <CategoryFilter
          selected={list.selectedCategory}
          onSelect={list.setSelectedCategory}
          categoryCounts={list.categoryCounts}
        />
        {!isPregnancy && list.tags.length > 0 && (
          <TagFilter tags={list.tags} selected={list.selectedTag} onSelect={list.setSelectedTag} />
        )}
      </Stack>
      <Body {...list} />
    </ScreenContainer>
  );
}

/**
 * The order of the checks matters. Loading and failure come first, since the articles are empty
 * then too and would read as "no results". The pregnancy grid comes before the check for empty, so
 * it is shown even when no article matches.
 */
function Body(list: ReturnType<typeof useArticlesList>) {
  const { t } = useI18nContext();
  const { colors } = useTheme().theme;
  const { isLoading, hasFailed, refetch, selectedCategory, articles } = list;
  if (isLoading) return <ActivityIndicator size="large" color={colors.primary} style={styles.middle} />;
  if (hasFailed) return <ErrorRetry onRetry={refetch} />;
  if (selectedCategory === 'pregnancy') return <PregnancyWeekGrid articles={articles} />;
  if (articles.length === 0) {
    return (
      <Text color="textSecondary" align="center" style={styles.middle}>
        {t('articles.noResults')}
      </Text>
    );
  }
  return <Articles articles={articles} />;
}

/**
 * The least width of a card on a tablet. A list 1000 wide gets floor(1000 / 320) = 3 columns, one
 * 600 wide still gets 2, and a phone has 1 whatever its width.
 */
const CARD_WIDTH = 320;
const { listStaggerDelay, maxListDelay } = ANIMATION.entrance;

/**
 * The cards enter one after the other, and the cap on the delay keeps those far down from waiting
 * ever longer. The wrapper style is passed only with several columns, because FlatList rejects it
 * for a single one.
 */
function Articles({ articles }: Pick<ReturnType<typeof useArticlesList>, 'articles'>) {
  const router = useRouter();
  const { spacing } = useTheme().theme;
  const paddingBottom = useTabBarRoom();
  const { columns, onLayout } = useColumns({ phone: 1, tablet: 2, width: CARD_WIDTH });
  return (
    <FlatList
      key={columns} // a list keeps its number of columns for life
      data={articles}
      keyExtractor={({ id }) => id}
      onLayout={onLayout}
      numColumns={columns}
      columnWrapperStyle={columns > 1 && styles.row}
      contentContainerStyle={{ gap: 8, paddingHorizontal: spacing.lg, paddingBottom }}
      showsVerticalScrollIndicator={false}
      renderItem={({ item, index }) => (
        <AnimatedSection delay={Math.min(index * listStaggerDelay, maxListDelay)} style={styles.cell}>
          <ArticleCard
            article={item}
            onPress={() => router.push({ pathname: '/(app)/article/[slug]', params: { slug: item.slug } })}
          />
        </AnimatedSection>
      )}
    />
  );
}

const styles = StyleSheet.create({
  header: { width: '100%' },
  middle: { flex: 1, alignSelf: 'center', marginTop: 64 },
  row: { gap: 12 },
  cell: { flex: 1 },
});
