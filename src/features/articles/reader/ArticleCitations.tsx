/*
 * Lists the sources of an article, numbered from 1. Structured citations become cards and plain
 * texts become simple rows, and either opens a web page if a link can be had from it. Where there
 * is none, the entry stays readable but can't be pressed. The helpers in citationLink decide on
 * the link and the icon.
 */
import type { ArticleCitation } from '@ambrel/api-client';
import { Pressable, StyleSheet, View } from 'react-native';

import { useI18nContext } from '@/i18n';
import { openWebPage } from '@/platform/openLink';
import { Divider, Glyph, Row, Stack, Text, useTheme } from '@/ui';
import { addressIn, iconOf, linkOf } from './citationLink';

/**
 * The two lists are never mixed: a single citation is enough to hide all the legacy sources.
 */
interface ArticleCitationsProps {
  citations: ArticleCitation[];
  /** Plain texts, of older articles. */
  legacySources: string[];
}

export function ArticleCitations({ citations, legacySources }: ArticleCitationsProps) {
  const { t } = useI18nContext();
  const { spacing } = useTheme().theme;
  // Without sources the divider and the heading are left out as well.
  if (citations.length === 0 && legacySources.length === 0) return null;
  return (
    <Stack gap="sm" style={{ paddingHorizontal: spacing.lg }}>
      <Divider spacing={spacing.sm} />
      <Text variant="subheading" accessibilityRole="header">
        {t('articles.sources')}
      </Text>
      {citations.length > 0
        ? citations.map((citation, i) => <CitationCard key={citation.id} citation={citation} index={i + 1} />)
        : legacySources.map((source, i) => <LegacySourceRow key={source} source={source} index={i + 1} />)}
    </Stack>
  );
}

/**
 * A page that can't be opened is passed over in silence. The catch keeps the rejected promise from
 * going unhandled.
 */
const open = (link: string) => void openWebPage(link).catch(() => {});

/**
 * The link settles the role, the colours and whether a press counts, so a screen reader announces
 * a link only where one opens.
 */
function CitationCard({ citation, index }: { citation: ArticleCitation; index: number }) {
  const { colors, spacing, borderRadius } = useTheme().theme;
  const link = linkOf(citation);
  const { title, authors, publication, year } = citation;
  // Drops the missing parts along with their separators: no authors, a publication "Journal" and
  // the year 2020 give "Journal · 2020". With none of the three the line is left out.
  const details = [authors, publication, year].filter(Boolean).join(' · ');
  return (
    <Pressable
      accessibilityRole={link ? 'link' : 'text'}
      accessibilityLabel={title}
      disabled={!link}
      onPress={() => link && open(link)}
      style={({ pressed }) => [
        {
          padding: spacing.md,
          borderRadius: borderRadius.md,
          backgroundColor: pressed ? colors.background : colors.surface,
        },
        !link && styles.plain,
      ]}>
      <Row gap={6} align="flex-start">
        <Text variant="caption" style={styles.number}>{`${index}.`}</Text>
        <Glyph name={iconOf(citation)} size={16} color={link ? colors.primary : colors.textSecondary} />
        <View style={styles.texts}>
          <Text color={link ? 'primary' : 'text'} style={styles.title}>
            {title}
          </Text>
          {details !== '' && <Text variant="caption">{details}</Text>}
        </View>
      </Row>
    </Pressable>
  );
}

/**
 * The whole text is shown as it stands, and the address found in it is what a press opens. Without
 * an address the row is plain text, neither coloured as a link nor underlined.
 */
function LegacySourceRow({ source, index }: { source: string; index: number }) {
  const link = addressIn(source);
  return (
    <Pressable
      accessibilityRole={link ? 'link' : 'text'}
      disabled={!link}
      hitSlop={6}
      onPress={() => link && open(link)}
      style={styles.row}>
      <Text variant="caption" style={styles.number}>{`${index}.`}</Text>
      <Text
        variant="caption"
        color={link ? 'primary' : 'textSecondary'}
        style={[styles.texts, link !== undefined && styles.link]}>
        {source}
      </Text>
    </Pressable>
  );
}

/**
 * The least width and the digits of equal width keep the texts aligned as the numbers change from
 * entry to entry.
 */
const styles = StyleSheet.create({
  plain: { opacity: 0.85 },
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: 6 },
  number: { minWidth: 18, fontVariant: ['tabular-nums'] },
  texts: { flex: 1, gap: 2 },
  title: { fontSize: 13, lineHeight: 18 },
  link: { textDecorationLine: 'underline' },
});
