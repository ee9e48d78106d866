/*
 * Shows the weeks of one trimester as a grid of cards, with chips above to change the trimester.
 * The chosen trimester and the articles are turned into grid items, each with its week, size and
 * perhaps a slug. A card with a slug opens that article, and one without is greyed out and
 * disabled.
 */
import type { Article } from '@ambrel/api-client';
import { useRouter } from 'expo-router';
import { useMemo, useState } from 'react';
import { FlatList, Pressable, StyleSheet } from 'react-native';

import { useI18nContext } from '@/i18n';
import { Chip, Stack, Text, useTabBarRoom, useTheme } from '@/ui';
import { ChipRow } from '../library/filters';
import { useColumns } from '../library/useColumns';
import { formatWeight, weeksOf, type Trimester, type WeekGridItem } from './pregnancyWeeks';

/**
 * Sets the order of the chips; each number is also part of a translation key.
 */
const TRIMESTERS: Trimester[] = [1, 2, 3];

/** A pregnancy week by week. A week without an article can't be opened. */
export function PregnancyWeekGrid({ articles }: { articles: Article[] }) {
  const { t } = useI18nContext();
  const { spacing } = useTheme().theme;
  const [trimester, setTrimester] = useState<Trimester>(1);
  // Worked out again only for another trimester or another list of articles, not when the layout
  // changes.
  const weeks = useMemo(() => weeksOf(trimester, articles), [trimester, articles]);
  const paddingBottom = useTabBarRoom();
  const { columns, onLayout } = useColumns({ phone: 3, tablet: 3, width: 120 });

  // A FlatList can't change its number of columns once mounted, so the count is its key and a new
  // count mounts a fresh list. It also refuses a column wrapper style with a single column, so the
  // count has to stay above one.
  return (
    <Stack gap="md" style={[styles.fill, { paddingHorizontal: spacing.lg }]}>
      <ChipRow>
        {TRIMESTERS.map((each) => (
          <Chip
            key={each}
            label={t(`articles.trimester.${each}`)}
            selected={each === trimester}
            onPress={() => setTrimester(each)}
          />
        ))}
      </ChipRow>
      <FlatList
        key={columns}
        data={weeks}
        keyExtractor={({ week }) => String(week)}
        onLayout={onLayout}
        numColumns={columns}
        columnWrapperStyle={styles.row}
        contentContainerStyle={{ gap: 8, paddingBottom }}
        showsVerticalScrollIndicator={false}
        renderItem={({ item }) => <WeekCard item={item} />}
      />
    </Stack>
  );
}

function WeekCard({ item: { week, fruit, weightG, slug } }: { item: WeekGridItem }) {
  const { t } = useI18nContext();
  const { colors, borderRadius, spacing, typography } = useTheme().theme;
  const router = useRouter();
  // The card is disabled without a slug, but the check is still needed here for the type of the
  // route parameter.
  const open = () => slug && router.push({ pathname: '/(app)/article/[slug]', params: { slug } });
  // The slug alone decides how the card looks and behaves. A weight of 0 means that no size is
  // known for the week, so that line is left out. The comparison matters: a bare 0 before && would
  // be rendered as text outside a Text, which React Native rejects.
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={t('articles.pregnancy.week', { week })}
      accessibilityState={{ disabled: !slug }}
      disabled={!slug}
      onPress={open}
      style={({ pressed }) => [
        styles.card,
        {
          padding: spacing.sm,
          borderRadius: borderRadius.md,
          borderColor: colors.border,
          backgroundColor: slug ? colors.surface : colors.background,
        },
        !slug && styles.disabled,
        pressed && styles.pressed,
      ]}>
      <Text
        color={slug ? 'text' : 'textSecondary'}
        style={[styles.week, { fontSize: typography.sizes.xl, fontFamily: typography.fontFamilyBold }]}>
        {week}
      </Text>
      <Text style={styles.fruit}>{fruit}</Text>
      {weightG > 0 && (
        <Text color="textSecondary" numberOfLines={1} style={{ fontSize: typography.sizes.xs }}>
          {formatWeight(weightG)}
        </Text>
      )}
    </Pressable>
  );
}

/**
 * Cards grow equally, so those of a full row are equally wide.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  row: { gap: 8 },
  card: { flex: 1, minHeight: 100, alignItems: 'center', justifyContent: 'center', borderWidth: 1 },
  disabled: { opacity: 0.5 },
  pressed: { opacity: 0.85 },
  week: { fontWeight: '700', lineHeight: 26 },
  fruit: { fontSize: 24, lineHeight: 32 },
});
