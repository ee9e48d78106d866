import { StyleSheet } from 'react-native';

import { useI18nContext } from '@/i18n';
import { Card, Glyph, Row, Skeleton, SkeletonText, Text, useTheme } from '@/ui';
import { useSupportTip } from './useSupportTip';

/** With two lines of text. What stands below shall not move when the tip arrives. */
const USUAL_HEIGHT = 99;

/** How he can support his partner today. */
export function PartnerSupportTipCard() {
  const { t } = useI18nContext();
  const { colors, spacing } = useTheme().theme;
  const { tipKey, isLoading } = useSupportTip();
  if (isLoading)
    return (
      <Card style={{ gap: spacing.md, minHeight: USUAL_HEIGHT }}>
        <Skeleton height={12} width="30%" />
        <SkeletonText lines={2} />
      </Card>
    );
  if (!tipKey) return null;
  return (
    <Card style={{ gap: spacing.sm }}>
      <Row gap="sm">
        <Glyph name="heart-outline" size={16} color={colors.primary} />
        <Text variant="label" color="textSecondary" style={styles.title}>
          {t('today.supportTip.title')}
        </Text>
      </Row>
      <Text>{t(tipKey)}</Text>
    </Card>
  );
}

const styles = StyleSheet.create({
  title: { flexShrink: 1 },
});
