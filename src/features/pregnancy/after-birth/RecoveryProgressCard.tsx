/*
 * Lists the milestones of recovery under a title with the weeks since the birth, and marks each as
 * reached, current or ahead. The hook supplies the list and the index of the current one; the
 * table of marks turns that into an icon and a colour.
 */
import { StyleSheet } from 'react-native';

import { useI18nContext } from '@/i18n';
import {
  Card,
  Icon,
  Row,
  Skeleton,
  SkeletonText,
  Text,
  useTheme,
  type IconName,
  type ThemeColors,
} from '@/ui';
import { useRecoveryProgressCard } from './useRecoveryProgressCard';

/** How far her recovery from the birth has come. */
export function RecoveryProgressCard() {
  const { t } = useI18nContext();
  const { colors, spacing } = useTheme().theme;
  const { hasBaby, weeksPostpartum, milestones, currentMilestoneIndex, isLoading } =
    useRecoveryProgressCard();

  if (isLoading)
    return (
      <Card style={{ gap: spacing.md }}>
        <Skeleton height={20} width="55%" />
        <SkeletonText gap={16} />
      </Card>
    );
  if (!hasBaby) return null;

  return (
    <Card style={{ gap: spacing.sm }}>
      <Text variant="subheading">{t('today.recoveryTitle', { weeks: weeksPostpartum })}</Text>
      {milestones.map(({ labelKey, reached }, index) => {
        const isCurrent = index === currentMilestoneIndex;
        // Reached wins over current. If the first two of four are reached and the index is 2, the
        // rows get two check marks, one filled button and one empty circle.
        const { icon, color } = marks[reached ? 'reached' : isCurrent ? 'current' : 'ahead'];
        return (
          <Row key={labelKey} gap={10}>
            <Icon name={icon} size={20} color={colors[color]} />
            <Text color={reached ? 'textSecondary' : 'text'} style={[styles.label, isCurrent && styles.bold]}>
              {t(labelKey)}
            </Text>
          </Row>
        );
      })}
    </Card>
  );
}

/**
 * The colours are names in the theme and are looked up at render time, so they follow a change of
 * theme. "satisfies" checks the names and still keeps the three keys exact.
 */
const marks = {
  reached: { icon: 'checkmark-circle', color: 'success' },
  current: { icon: 'radio-button-on', color: 'primary' },
  ahead: { icon: 'ellipse-outline', color: 'textSecondary' },
} satisfies Record<string, { icon: IconName; color: keyof ThemeColors }>;

const styles = StyleSheet.create({
  label: { flex: 1 },
  bold: { fontWeight: '700' },
});
