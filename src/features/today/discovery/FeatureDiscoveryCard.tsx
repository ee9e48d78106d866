/*
 * Offers a single switched-off feature, with a button to turn it on and a cross to close the
 * offer. The hook useFeatureDiscoveryCard picks the candidate, and FEATURES supplies its icon and
 * texts. After either answer the hook picks again, so the next suggestion takes the same place.
 */
import { FeatureKey } from '@ambrel/domain';
import { StyleSheet, View } from 'react-native';

import { useI18nContext } from '@/i18n';
import { Button, Card, Glyph, IconButton, Row, Text, useTheme, type IconName } from '@/ui';
import { useFeatureDiscoveryCard, type Suggestion } from './useFeatureDiscoveryCard';

/** Offers one of the features that she has switched off. */
export function FeatureDiscoveryCard() {
  const { t } = useI18nContext();
  const { colors, spacing } = useTheme().theme;
  const { candidate, handleDismiss, handleEnable, isSaving } = useFeatureDiscoveryCard();
  // Covers an account that is too young, data that has yet to load, and a list with nothing left
  // to offer.
  if (!candidate) return null;

  const { icon, texts } = FEATURES[candidate];
  return (
    <Card style={{ gap: spacing.sm }}>
      <Row gap={10}>
        <Glyph name={icon} size={22} color={colors.primary} />
        <Text variant="subheading" style={styles.title}>
          {t('discovery.tryFeature', { name: t(`${texts}.name`) })}
        </Text>
        <View style={styles.close}>
          <IconButton
            icon="close"
            size={20}
            color={colors.textSecondary}
            accessibilityLabel={t('common.cancel')}
            onPress={handleDismiss}
          />
        </View>
      </Row>
      <Text color="textSecondary">{t(`${texts}.desc`)}</Text>
      <Button variant="outline" title={t('discovery.enableCta')} loading={isSaving} onPress={handleEnable} />
    </Card>
  );
}

/**
 * The satisfies clause demands an entry for every Suggestion, so adding one without an icon and
 * texts does not compile. The const assertion keeps the text keys literal, and the card appends
 * .name and .desc to them.
 */
const FEATURES = {
  [FeatureKey.INSIGHTS]: { icon: 'sparkles-outline', texts: 'features.insights' },
  [FeatureKey.AI_CHAT]: { icon: 'chatbubble-ellipses-outline', texts: 'features.aiChat' },
  [FeatureKey.ARTICLES]: { icon: 'book-outline', texts: 'features.articles' },
  [FeatureKey.GAMIFICATION]: { icon: 'trophy-outline', texts: 'features.gamification' },
  [FeatureKey.ESOTERIC]: { icon: 'planet-outline', texts: 'features.esoteric' },
} as const satisfies Record<Suggestion, { icon: IconName; texts: string }>;

const styles = StyleSheet.create({
  title: { flex: 1 },
  close: { margin: -12 }, // the touch area reaches beyond the row
});
