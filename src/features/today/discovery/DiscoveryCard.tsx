import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet, View } from 'react-native';

import { useI18nContext } from '@/i18n';
import { Button, legibleColor, Text, useTheme } from '@/ui';
import { useDiscoveryCard } from './useDiscoveryCard';

/** Invites her to astrology, numerology and biorhythms while she uses none of them. */
export function DiscoveryCard() {
  const { t } = useI18nContext();
  const { theme, colorScheme } = useTheme();
  const { colors, spacing, borderRadius } = theme;
  const { shouldShow, handleInterested, handleDismiss, isDismissing } = useDiscoveryCard();
  if (!shouldShow) return null;

  const isDark = colorScheme === 'dark';
  const edge = colors.discoveryAccent + (isDark ? '40' : '30');

  return (
    <View
      style={{
        backgroundColor: colors.discoveryBg,
        borderRadius: borderRadius.md,
        padding: spacing.lg,
        gap: spacing.sm,
      }}>
      <View style={styles.header}>
        <Ionicons name="sparkles" size={24} color={colors.discoveryAccent} />
        <Text variant="subheading" style={[styles.title, isDark && styles.titleInTheDark]}>
          {t('discovery.title')}
        </Text>
      </View>
      <Text color="textSecondary" style={[styles.subtitle, isDark && styles.subtitleInTheDark]}>
        {t('discovery.subtitle')}
      </Text>
      <View style={[styles.buttons, { gap: spacing.sm }]}>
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
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  title: { flex: 1 },
  subtitle: { lineHeight: 20 },
  // made for the panel's own dark ground
  titleInTheDark: { color: '#F0E8F8' },
  subtitleInTheDark: { color: '#B8B0C8' },
  buttons: { flexDirection: 'row' },
  button: { flex: 1 },
});
