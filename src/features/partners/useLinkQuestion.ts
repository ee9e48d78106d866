import { useI18nContext } from '@/i18n';
import { useConfirm } from '@/ui';

/** A link shows her days to someone, so none is made before she has agreed. Answers what she chose. */
export function useLinkQuestion() {
  const { t } = useI18nContext();
  const confirm = useConfirm();
  return () =>
    new Promise<boolean>((resolve) =>
      confirm({
        title: t('partnerSharing.linkConfirm.title'),
        message: t('partnerSharing.linkConfirm.message'),
        icon: 'link-outline',
        actions: [
          { label: t('partnerSharing.linkConfirm.confirm'), onPress: () => resolve(true) },
          { label: t('common.cancel'), onPress: () => resolve(false) },
        ],
        onDismiss: () => resolve(false),
      }),
    );
}
