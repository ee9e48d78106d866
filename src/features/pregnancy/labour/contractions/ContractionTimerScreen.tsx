import { useI18nContext } from '@/i18n';
import { ScreenContainer, ScreenHeader } from '@/ui';
import { ContractionTimer } from './ContractionTimer';

export function ContractionTimerScreen() {
  const { t } = useI18nContext();
  return (
    <ScreenContainer header={<ScreenHeader title={t('contractionTimer.title')} />}>
      <ContractionTimer />
    </ScreenContainer>
  );
}
