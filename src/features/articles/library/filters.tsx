/*
 * Holds the controls that narrow the library: two rows of chips and a search field. None of them
 * keeps state: each shows the value it is given and reports a change through its callback. Both
 * chip rows share one scrolling container, which other screens can use too.
 */
import type { ReactNode } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';

import { useI18nContext } from '@/i18n';
import { Chip, Glyph, TextInput, useTheme } from '@/ui';
import type { ArticleCategory, CategoryCounts } from './articleCategories';

/**
 * The order of the chips on the screen. A new category must be added here as well, since the type
 * doesn't demand that the list is complete.
 */
const CATEGORIES: ArticleCategory[] = ['all', 'health', 'pregnancy', 'personality', 'guides'];

interface CategoryFilterProps {
  selected: ArticleCategory;
  onSelect: (category: ArticleCategory) => void;
  categoryCounts: CategoryCounts;
}

/**
 * A count of 0 is passed as undefined, so the chip gets no number instead of a zero. The label's
 * key is built from the category, so each category needs a text under articles.category.
 */
export function CategoryFilter({ selected, onSelect, categoryCounts }: CategoryFilterProps) {
  const { t } = useI18nContext();
  return (
    <ChipRow>
      {CATEGORIES.map((category) => (
        <Chip
          key={category}
          label={t(`articles.category.${category}`)}
          filled
          selected={category === selected}
          count={categoryCounts[category] || undefined}
          onPress={() => onSelect(category)}
        />
      ))}
    </ChipRow>
  );
}

interface TagFilterProps {
  tags: string[];
  selected: string | null;
  onSelect: (tag: string | null) => void;
}

/**
 * null stands for no tag, and the first chip selects it. Pressing the selected tag again just
 * reports the same tag: the way back is that first chip.
 */
export function TagFilter({ tags, selected, onSelect }: TagFilterProps) {
  const { t } = useI18nContext();
  return (
    <ChipRow>
      <Chip label={t('common.all')} selected={selected === null} onPress={() => onSelect(null)} />
      {tags.map((tag) => (
        <Chip key={tag} label={tag} selected={tag === selected} onPress={() => onSelect(tag)} />
      ))}
    </ChipRow>
  );
}

/** Its chips scroll to the edges of the screen, past the margins of what stands above and below. */
export function ChipRow({ children }: { children: ReactNode }) {
  // The negative margin and the padding cancel out, so the first chip lines up with the texts
  // around it while the row reaches the edges. This holds as long as the parent's own padding is
  // spacing.lg too. Taps are handled while the keyboard is open, so a chip answers to the first
  // one.
  const { spacing } = useTheme().theme;
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      style={[styles.row, { marginHorizontal: -spacing.lg }]}
      contentContainerStyle={[styles.chips, { paddingHorizontal: spacing.lg }]}>
      {children}
    </ScrollView>
  );
}

interface SearchBarProps {
  value: string;
  onChangeText: (text: string) => void;
  placeholder: string;
}

/**
 * The two icons lie over the field, which is why its padding on both sides equals their width of
 * 40. The magnifier lets touches through to the field below. The clear button exists only while
 * there is text, and reports an empty string through the same callback as typing.
 */
export function SearchBar({ value, onChangeText, placeholder }: SearchBarProps) {
  const { t } = useI18nContext();
  const { colors } = useTheme().theme;
  return (
    <View>
      <TextInput
        accessibilityLabel={placeholder}
        placeholder={placeholder}
        value={value}
        onChangeText={onChangeText}
        maxLength={200}
        returnKeyType="search"
        autoCapitalize="none"
        autoCorrect={false}
        style={styles.search}
      />
      <View style={[styles.icon, styles.start]}>
        <Glyph name="search-outline" size={18} color={colors.textSecondary} />
      </View>
      {value !== '' && (
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={t('common.clearSearch')}
          hitSlop={8}
          onPress={() => onChangeText('')}
          style={[styles.icon, styles.end]}>
          <Glyph name="close-circle" size={18} color={colors.textSecondary} />
        </Pressable>
      )}
    </View>
  );
}

/**
 * A ScrollView grows to fill its parent by default. Without flexGrow 0 a row of chips could take
 * height from what stands below.
 */
const styles = StyleSheet.create({
  row: { flexGrow: 0 },
  chips: { gap: 8 },
  search: { paddingStart: 40, paddingEnd: 40 },
  icon: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    width: 40,
    alignItems: 'center',
    justifyContent: 'center',
  },
  start: { start: 0, pointerEvents: 'none' },
  end: { end: 0 },
});
