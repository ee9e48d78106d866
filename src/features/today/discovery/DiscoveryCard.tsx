/*
 * Shows an invitation with two buttons, one that leads on and one that dismisses it. The hook
 * useDiscoveryCard decides whether it shows and what the buttons do. The card adds the colours,
 * which differ between the light and the dark scheme.
 */
import { StyleSheet } from 'react-native';

import { useI18nContext } from '@/i18n';
import { Button, Glyph, legibleColor, Row, Stack, Text, useTheme } from '@/ui';
import { useDiscoveryCard } from './useDiscoveryCard';

/** Invites her to astrology, numerology and biorhythms while she uses none of them. */
export function DiscoveryCard() {
  const { t } = useI18nContext();
  const { theme, colorScheme } = useTheme();
  const { colors, spacing, borderRadius } = theme;
  const { shouldShow, handleInterested, handleDismiss, isDismissing } = useDiscoveryCard();
  if (!shouldShow) return null;

  const isDark = colorScheme === 'dark';
  // Two hex digits appended to a colour set its opacity: 40 is 64 of 255, about a quarter, and 30
  // is 48 of 255, about a fifth. This works only while the accent is written as # and six digits.
  const edge = colors.discoveryAccent + (isDark ? '40' : '30');

  return (
    <Stack
      gap="sm"
      style={{ backgroundColor: colors.discoveryBg, borderRadius: borderRadius.md, padding: spacing.lg }}>
      <Row gap="sm">
        <Glyph name="sparkles" size={24} color={colors.discoveryAccent} />
        <Text variant="subheading" style={[styles.title, isDark && styles.titleInTheDark]}>
          {t('discovery.title')}
        </Text>
      </Row>
      <Text color="textSecondary" style={[styles.subtitle, isDark && styles.subtitleInTheDark]}>
        {t('discovery.subtitle')}
      </Text>
      <Row gap="sm" align="stretch">
        <Button
          title={t('discovery.interested')}
          onPress={handleInterested}
          color={legibleColor(colors.discoveryAccent, colors)} // the accent itself is too light for light letters
          style={styles.button}
        />
        <Button
          title={t('discovery.notNow')}
          variant="outline"
          loading={isDismissing}
          onPress={handleDismiss}
          style={[styles.button, { borderColor: edge }]}
        />
      </Row>
    </Stack>
  );
}

/**
 * Both buttons have flex 1 and so share the row equally. The dark text colours come later in the
 * style arrays above, which lets them override the colour of the text itself.
 */
const styles = StyleSheet.create({
  title: { flex: 1 },
  subtitle: { lineHeight: 20 },
  // made for the panel's own dark ground
  titleInTheDark: { color: '#F0E8F8' },
  subtitleInTheDark: { color: '#B8B0C8' },
  button: { flex: 1 },
});
