/*
 * Lists the medical sources under a disclaimer card, and opens the web page of the one that is
 * tapped. The rows come from a fixed list, so there is no loading or empty state to handle.
 */
import { Pressable, StyleSheet } from 'react-native';

import { useI18nContext } from '@/i18n';
import { openWebPage } from '@/platform/openLink';
import { Card, Glyph, ScreenContainer, ScreenHeader, Stack, Text, useTheme } from '@/ui';
import { MEDICAL_SOURCES, type MedicalSource } from './medicalSources';

export function MedicalSourcesScreen() {
  const { t } = useI18nContext();
  const { spacing } = useTheme().theme;
  // The url is the key of a row, so no two sources may share one.
  return (
    <ScreenContainer header={<ScreenHeader title={t('articles.sources')} />} style={{ gap: spacing.md }}>
      <Card variant="accent">
        <Text style={styles.disclaimer}>{t('disclaimer.medical')}</Text>
      </Card>
      {MEDICAL_SOURCES.map((source) => (
        <SourceRow key={source.url} source={source} />
      ))}
    </ScreenContainer>
  );
}

function SourceRow({ source: { title, publisher, url } }: { source: MedicalSource }) {
  const { colors, spacing } = useTheme().theme;
  // Title and publisher are joined into one label, so a screen reader reads the row as a single
  // link. If the page can't be opened the error is swallowed and the list stays as it is.
  return (
    <Pressable
      accessibilityRole="link"
      accessibilityLabel={`${title} — ${publisher}`}
      onPress={() => void openWebPage(url).catch(() => {})}
      style={({ pressed }) => pressed && styles.pressed}>
      <Card style={[styles.row, { gap: spacing.md }]}>
        <Stack gap={2} style={styles.texts}>
          <Text style={styles.title}>{title}</Text>
          <Text variant="caption">{publisher}</Text>
        </Stack>
        <Glyph name="open-outline" size={18} color={colors.primary} />
      </Card>
    </Pressable>
  );
}

/**
 * The texts take the remaining width, so a long title wraps instead of pushing the icon out.
 */
const styles = StyleSheet.create({
  disclaimer: { lineHeight: 20 },
  row: { flexDirection: 'row', alignItems: 'center' },
  texts: { flex: 1 },
  title: { fontWeight: '600' },
  pressed: { opacity: 0.7 },
});
