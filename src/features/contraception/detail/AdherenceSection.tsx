/*
 * Draws one card that tells how many of the answered pills were taken, from numbers that
 * useContraceptionMethodDetail has already counted. It keeps no state and fetches nothing itself.
 */
import { useI18nContext } from '@/i18n';
import { Card, ErrorRetry, SkeletonText, Stack, Text, useTheme } from '@/ui';
import type { useContraceptionMethodDetail } from './useContraceptionMethodDetail';

type Adherence = Pick<
  ReturnType<typeof useContraceptionMethodDetail>,
  'adherence' | 'adherenceLoading' | 'retryAdherence'
>;

/** How regularly she took her pill lately. */
export function AdherenceSection({ adherence, adherenceLoading, retryAdherence }: Adherence) {
  const { t } = useI18nContext();
  const { spacing } = useTheme().theme;
  const { taken, total, percent } = adherence;
  // The order of the cases matters: total is also 0 while the answers load and when none could be
  // fetched, so the empty text has to come after those two checks. With 17 taken of 20 answers she
  // reads both counts and a rate of 85.
  return (
    <Stack gap="sm">
      <Text variant="subheading" accessibilityRole="header">
        {t('contraception.adherence.title')}
      </Text>
      <Card style={{ gap: spacing.xs }}>
        {adherenceLoading ? (
          <SkeletonText lines={2} />
        ) : retryAdherence ? (
          <ErrorRetry compact onRetry={retryAdherence} />
        ) : total === 0 ? (
          <Text color="textSecondary">{t('contraception.adherence.empty')}</Text>
        ) : (
          <>
            <Text>{t('contraception.adherence.takenCount', { taken, total })}</Text>
            <Text variant="caption">{t('contraception.adherence.rate', { percent })}</Text>
          </>
        )}
      </Card>
    </Stack>
  );
}
