/*
 * Shows the current streak and the share of doses taken over 7 and 30 days for one medication.
 * useAdherenceCard turns the query's answer into plain display values, the card decides whether to
 * appear at all, and Figures picks between placeholders, an empty message and the numbers.
 */
import { useMedicationAdherence } from '@ambrel/api-client';

import { useI18nContext } from '@/i18n';
import { AnimatedSection, Card, Icon, Row, Skeleton, Text, useTheme } from '@/ui';

interface AdherenceCardProps {
  medicationId: string;
}

/** How regularly she takes it. */
export function AdherenceCard({ medicationId }: AdherenceCardProps) {
  const { t } = useI18nContext();
  const { spacing } = useTheme().theme;
  const { isError, ...adherence } = useAdherenceCard({ medicationId });
  // The card is an extra on its page, so without data it vanishes instead of showing an error.
  if (isError) return null;
  return (
    <AnimatedSection delay={75}>
      <Card style={{ gap: spacing.sm }}>
        <Text variant="subheading" accessibilityRole="header">
          {t('medications.adherence.title')}
        </Text>
        <Figures {...adherence} />
      </Card>
    </AnimatedSection>
  );
}

function Figures(figures: Omit<ReturnType<typeof useAdherenceCard>, 'isError'>) {
  const { t } = useI18nContext();
  const { colors, typography } = useTheme().theme;
  const { isLoading, isEmpty, streak, percent7, percent30 } = figures;
  // Loading has to be checked before emptiness, because without data isEmpty is true as well.
  if (isLoading) {
    return (
      <>
        <Skeleton width="45%" height={14} />
        <Skeleton width="60%" height={12} />
        <Skeleton width="55%" height={12} />
      </>
    );
  }
  if (isEmpty) return <Text color="textSecondary">{t('medications.adherence.empty')}</Text>;
  // Each figure stands alone: a streak of 0 is left out, but a share of 0 is shown as 0 percent,
  // since only null means unknown.
  return (
    <>
      {streak > 0 && (
        <Row gap="xs">
          <Icon name="flame" size={18} color={colors.period} />
          <Text style={{ fontFamily: typography.fontFamilyBold, fontWeight: '700' }}>
            {t('medications.adherence.streak', { days: streak })}
          </Text>
        </Row>
      )}
      {percent7 !== null && (
        <Text color="textSecondary">{t('medications.adherence.last7', { percent: percent7 })}</Text>
      )}
      {percent30 !== null && (
        <Text color="textSecondary">{t('medications.adherence.last30', { percent: percent30 })}</Text>
      )}
    </>
  );
}

/**
 * The 7-day share alone decides emptiness: when it is null, the streak and the 30-day share are
 * not shown either. An error counts only if no earlier data is at hand.
 */
function useAdherenceCard({ medicationId }: AdherenceCardProps) {
  const { data, isLoading, isError } = useMedicationAdherence(medicationId);
  return {
    isLoading,
    isError: isError && !data,
    isEmpty: (data?.adherence7 ?? null) === null,
    streak: data?.currentStreak ?? 0,
    percent7: toPercent(data?.adherence7),
    percent30: toPercent(data?.adherence30),
  };
}

/**
 * Turns a share into whole percent, 0.857 into 86. The loose comparison catches undefined along
 * with null, while 0 passes through.
 */
const toPercent = (share?: number | null) => (share == null ? null : Math.round(share * 100));
