import { useI18nContext } from '@/i18n';
import { EmptyState, useGoBack } from '@/ui';

export function PartnerNotFound() {
  const { t } = useI18nContext();
  return (
    <EmptyState
      icon="person-outline"
      title={t('partner.notFound')}
      actionLabel={t('partner.goBack')}
      onAction={useGoBack()}
    />
  );
}
