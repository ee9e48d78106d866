import { LOCALE_DISPLAY_NAMES, LOCALE_FLAGS, type Locale } from '@ambrel/domain';
import { FlatList, Pressable, StyleSheet, View } from 'react-native';

import { useI18nContext } from '@/i18n';
import {
  Button,
  EmptyState,
  Glyph,
  ScreenContainer,
  Stack,
  Text,
  TextInput,
  useTheme,
  withOpacity,
} from '@/ui';
import { OnboardingProgress } from '../flow/OnboardingStep';
import { useLanguageScreen } from './useLanguageScreen';

export function LanguageScreen() {
  const { t } = useI18nContext();
  const { spacing } = useTheme().theme;
  const { locales, selectedLocale, search, setSearch, clearSearch, handleSelect, handleContinue } =
    useLanguageScreen();

  return (
    <ScreenContainer scroll={false}>
      <Stack gap="md" style={{ padding: spacing.lg }}>
        <OnboardingProgress step={1} />
        <Text variant="heading" accessibilityRole="header" align="center">
          {t('onboarding.chooseLanguage')}
        </Text>
        <Text variant="caption" align="center">
          {t('onboarding.chooseLanguageHint')}
        </Text>
        <TextInput
          accessibilityLabel={t('common.search')}
          placeholder={t('common.search')}
          value={search}
          onChangeText={setSearch}
          autoCapitalize="none"
          autoCorrect={false}
        />
      </Stack>
      <FlatList
        data={locales}
        numColumns={2}
        keyExtractor={(locale) => locale}
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        columnWrapperStyle={{ gap: spacing.sm }}
        contentContainerStyle={{ gap: spacing.sm, paddingHorizontal: spacing.lg }}
        renderItem={({ item }) => (
          <LanguageCard locale={item} selected={item === selectedLocale} onPress={() => handleSelect(item)} />
        )}
        ListEmptyComponent={
          <EmptyState
            icon="search"
            title={t('common.noData')}
            actionLabel={t('common.clearSearch')}
            onAction={clearSearch}
          />
        }
      />
      <View style={{ padding: spacing.lg }}>
        <Button title={t('common.continue')} onPress={handleContinue} />
      </View>
    </ScreenContainer>
  );
}

interface LanguageCardProps {
  locale: Locale;
  selected: boolean;
  onPress: () => void;
}

function LanguageCard({ locale, selected, onPress }: LanguageCardProps) {
  const { colors, borderRadius } = useTheme().theme;
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={LOCALE_DISPLAY_NAMES[locale]}
      aria-selected={selected}
      onPress={onPress}
      style={({ pressed }) => [
        styles.card,
        {
          borderRadius: borderRadius.lg,
          borderColor: selected ? colors.primary : colors.border,
          backgroundColor: selected ? withOpacity(colors.primary, 0.1) : 'transparent',
        },
        pressed && styles.pressed,
      ]}>
      <Text style={styles.flag}>{LOCALE_FLAGS[locale]}</Text>
      <Text color={selected ? 'primary' : 'text'} style={selected && styles.selected}>
        {LOCALE_DISPLAY_NAMES[locale]}
      </Text>
      {selected && (
        <View style={styles.check}>
          <Glyph name="checkmark-circle" size={18} color={colors.primary} />
        </View>
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  card: { flex: 1, padding: 14, gap: 4, alignItems: 'center', borderWidth: 1 },
  pressed: { opacity: 0.7 },
  flag: { fontSize: 24, lineHeight: 32 },
  selected: { fontWeight: '600' },
  check: { position: 'absolute', top: 8, end: 8 },
});
