import { useI18nContext } from '@/i18n';
import { SwitchRow } from '@/ui';
import { FailedRow } from '../FailedRow';
import { SettingsRows, type SectionProps } from '../SettingsSection';
import { AiConsentModal } from './AiConsentModal';
import { useAiSection } from './useAiSection';

/** Whether her data may go to the assistant's provider. */
export function AiSection({ bare }: SectionProps) {
  const { t } = useI18nContext();
  const { hasFailed, hasConsent, handleChange, isSheetOpen, handleCloseSheet } = useAiSection();
  if (hasFailed) return <FailedRow />;
  return (
    <>
      <SettingsRows bare={bare}>
        <SwitchRow
          title={t('aiConsent.toggleLabel')}
          subtitle={t('aiConsent.settingsDescription')}
          value={hasConsent}
          onValueChange={handleChange}
        />
      </SettingsRows>
      <AiConsentModal visible={isSheetOpen} onClose={handleCloseSheet} />
    </>
  );
}
