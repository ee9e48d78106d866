/*
 * Puts the gallery under a header with its translated title; loading, failure and all actions are
 * left to BumpPhotoGallery.
 */
import { useI18nContext } from '@/i18n';
import { ScreenContainer, ScreenHeader } from '@/ui';
import { BumpPhotoGallery } from './BumpPhotoGallery';

export function BumpPhotosScreen() {
  const { t } = useI18nContext();
  return (
    <ScreenContainer header={<ScreenHeader title={t('bumpGallery.title')} />}>
      <BumpPhotoGallery />
    </ScreenContainer>
  );
}
