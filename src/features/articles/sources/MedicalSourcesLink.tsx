/*
 * A small underlined link that opens the medical sources screen. The same translated text serves
 * as its label on screen and for screen readers.
 */
import { useRouter } from 'expo-router';
import { Pressable, StyleSheet } from 'react-native';

import { useI18nContext } from '@/i18n';
import { Glyph, Text, useTheme } from '@/ui';

/** Stands under everything that speaks about her health. */
export function MedicalSourcesLink() {
  const { t } = useI18nContext();
  const { colors } = useTheme().theme;
  const router = useRouter();
  // The icon and caption are small, so the touch area reaches 14 points beyond them on each side
  // without taking up room in the layout.
  return (
    <Pressable
      accessibilityRole="link"
      accessibilityLabel={t('articles.sources')}
      hitSlop={14}
      onPress={() => router.push('/(app)/medical-sources')}
      style={styles.link}>
      <Glyph name="information-circle-outline" size={13} color={colors.textSecondary} />
      <Text variant="caption" style={styles.text}>
        {t('articles.sources')}
      </Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  link: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', gap: 4 },
  text: { textDecorationLine: 'underline' },
});
