/*
 * Loads one article and lays it out as a single list, with the cover, title and notices as its
 * header, the text cut into sections as its rows and the citations as its footer. The hook at the
 * top supplies the article, the loading flags and the actions, and the screen draws whichever
 * state applies. The reader then splits the Markdown into a disclaimer and sections, and hands
 * both the same styles. The save and share buttons stand outside the list, so they don't scroll
 * away with the text.
 */
import type { Article } from '@ambrel/api-client';
import { useMemo, useState } from 'react';
import { ActivityIndicator, FlatList, StyleSheet, View } from 'react-native';

import {
  ErrorRetry,
  legibleColor,
  Markdown,
  ScreenContainer,
  ScreenHeader,
  Stack,
  Text,
  useTheme,
  type MarkdownStyles,
} from '@/ui';
import { ArticleActions } from './ArticleActions';
import { ArticleCitations } from './ArticleCitations';
import { ArticleHeader } from './ArticleHeader';
import { Disclaimer } from './Disclaimer';
import { LocaleFallbackBanner } from './LocaleFallbackBanner';
import { inSections, splitDisclaimer } from './splitDisclaimer';
import { useArticleDetail } from './useArticleDetail';

export function ArticleDetailScreen() {
  const { colors } = useTheme().theme;
  // The last block below looks at the article alone, so one that is at hand is drawn whatever the
  // two flags say. "Not found" needs both flags down and no article.
  const { article, isLoading, hasFailed, refetch, isFallback, toggleSave, share } = useArticleDetail();
  // The screen container must not scroll by itself: the list in Reader does, and inside another
  // vertical scroller it would lose its window and render every section at once.
  return (
    <ScreenContainer scroll={false} header={<ScreenHeader title="Article" />}>
      {isLoading && <ActivityIndicator size="large" color={colors.primary} style={styles.middle} />}
      {hasFailed && <ErrorRetry onRetry={refetch} />}
      {!isLoading && !hasFailed && !article && (
        <Text color="textSecondary" style={styles.middle}>
          Article not found
        </Text>
      )}
      {article && (
        <>
          <Reader article={article} isFallback={isFallback} />
          <ArticleActions isSaved={article.isSaved} onToggleSave={toggleSave} onShare={share} />
        </>
      )}
    </ScreenContainer>
  );
}

function Reader({ article, isFallback }: { article: Article; isFallback: boolean }) {
  const { spacing } = useTheme().theme;
  const markdownStyles = useArticleStyles();
  // Splitting runs again only when the text changes, not on each toggle of the disclaimer. ">
  // Note\n\nIntro\n# One\nText" gives the disclaimer "Note" and the sections "Intro" and "#
  // One\nText". Without a translation the text is empty, which gives no disclaimer and no rows, so
  // just the header and footer are left.
  const { disclaimer, sections } = useMemo(() => {
    const { body, ...parts } = splitDisclaimer(article.translation?.content ?? '');
    return { ...parts, sections: inSections(body) };
  }, [article.translation?.content]);
  // Disclaimer keeps no state of its own, so whether it is open is held here. It starts folded.
  const [isExpanded, setIsExpanded] = useState(false);

  // Sections have no id, and two may read the same, so their position serves as the key.
  return (
    <FlatList
      data={sections}
      keyExtractor={(_section, index) => String(index)}
      showsVerticalScrollIndicator={false}
      contentContainerStyle={{ paddingBottom: spacing.xl }}
      ListHeaderComponent={
        <>
          <ArticleHeader article={article} />
          <Stack gap="md" style={{ padding: spacing.lg }}>
            {isFallback && <LocaleFallbackBanner availableLocales={article.availableLocales} />}
            {disclaimer && (
              <Disclaimer isExpanded={isExpanded} onToggle={() => setIsExpanded(!isExpanded)}>
                <Markdown styles={markdownStyles}>{disclaimer}</Markdown>
              </Disclaimer>
            )}
          </Stack>
        </>
      }
      renderItem={({ item }) => (
        <View style={{ paddingHorizontal: spacing.lg, paddingBottom: spacing.md }}>
          <Markdown styles={markdownStyles}>{item}</Markdown>
        </View>
      )}
      ListFooterComponent={
        <ArticleCitations citations={article.citations ?? []} legacySources={article.sources ?? []} />
      }
    />
  );
}

/** Larger and airier than the service's other texts: this is for reading. */
function useArticleStyles(): Partial<MarkdownStyles> {
  // Memoised so that a render caused by the disclaimer hands each section the same style object,
  // as long as the theme parts stay the same.
  const { colors, spacing, typography } = useTheme().theme;
  return useMemo(
    () => ({
      text: { fontSize: 15, lineHeight: 24, color: colors.text, fontFamily: typography.fontFamily },
      emphasis: { color: legibleColor(colors.textSecondary, colors) },
      paragraph: { marginBottom: spacing.md },
      heading1: { fontSize: 22, lineHeight: 30, marginTop: spacing.md, marginBottom: spacing.sm },
      heading2: { fontSize: 18, lineHeight: 26, marginTop: spacing.md, marginBottom: spacing.sm },
      heading3: { fontSize: 16, lineHeight: 24, marginTop: spacing.sm, marginBottom: spacing.xs },
    }),
    [colors, spacing, typography],
  );
}

const styles = StyleSheet.create({ middle: { flex: 1, alignSelf: 'center', marginTop: 64 } });
