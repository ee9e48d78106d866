/*
 * Puts the partner list above the ways to link with someone. The list is a placeholder, a retry or
 * the rows, while the cards below depend on the feature alone and stay when the list fails to
 * load.
 */
import { usePartners } from '@ambrel/api-client';
import { FeatureKey } from '@ambrel/domain';

import { useI18nContext } from '@/i18n';
import { useFeature, useFeatureAvailable } from '@/shell';
import { ErrorRetry, ScreenContainer, ScreenHeader, useTheme } from '@/ui';
import { LinkPartnerCard } from './LinkPartnerCard';
import { PartnerRows, PartnerRowsPlaceholder } from './PartnerRows';
import { VirtualPartnerCard } from './VirtualPartnerCard';

/** Whom she is linked with, and the ways to link with someone. */
export function PartnersManagementScreen() {
  const { t } = useI18nContext();
  const { spacing } = useTheme().theme;
  const { data, isLoading, isError, refetch } = usePartners();
  // The feature can be offered and still be off. The link card then remains, told so by `isOn`,
  // and the virtual partner card goes.
  const isOffered = useFeatureAvailable(FeatureKey.PARTNERS);
  const isOn = useFeature(FeatureKey.PARTNERS);
  return (
    <ScreenContainer header={<ScreenHeader title={t('profile.partners')} />} style={{ gap: spacing.lg }}>
      {isLoading ? (
        <PartnerRowsPlaceholder />
      ) : isError ? (
        <ErrorRetry compact onRetry={refetch} />
      ) : (
        <PartnerRows partners={data?.partners ?? []} virtualPartners={data?.virtualPartners ?? []} />
      )}
      {isOffered && <LinkPartnerCard isOn={isOn} />}
      {isOn && <VirtualPartnerCard />}
    </ScreenContainer>
  );
}
