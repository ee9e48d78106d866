import { couldNotLoad, useAiConsentStatus, useRevokeAiConsent } from '@ambrel/api-client';
import { useState } from 'react';

import { useI18nContext } from '@/i18n';
import { useConfirm, useSave } from '@/ui';

/** The switch shows what the service has recorded, and never what she only asks for. */
export function useAiSection() {
  const { t } = useI18nContext();
  const confirm = useConfirm();
  const status = useAiConsentStatus();
  const hasConsent = status.data?.hasConsent ?? false;
  const { mutateAsync: revokeConsent } = useRevokeAiConsent();
  const { save } = useSave();
  const [isSheetOpen, setIsSheetOpen] = useState(false);
  if (isSheetOpen && hasConsent) setIsSheetOpen(false); // it was recorded, though no answer said so

  const askToDisable = () =>
    confirm({
      icon: 'alert-circle-outline',
      title: t('aiConsent.disableTitle'),
      message: t('aiConsent.disableBody'),
      actions: [
        {
          label: t('aiConsent.disableConfirm'),
          variant: 'danger',
          onPress: () => save(() => revokeConsent()),
        },
        { label: t('aiConsent.cancel'), variant: 'ghost' },
      ],
    });

  return {
    hasFailed: couldNotLoad(status),
    hasConsent,
    handleChange: (isWanted: boolean) => {
      if (isWanted === hasConsent) return;
      if (isWanted) setIsSheetOpen(true);
      else askToDisable();
    },
    isSheetOpen,
    handleCloseSheet: () => setIsSheetOpen(false),
  };
}
