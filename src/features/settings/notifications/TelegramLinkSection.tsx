import { useI18nContext } from '@/i18n';
import { Button, ListRow, Text } from '@/ui';
import { FailedRow } from '../FailedRow';
import { RowsPlaceholder } from '../RowsPlaceholder';
import { SettingsRows, SettingsSection, type SectionProps } from '../SettingsSection';
import { useTelegramLinkSection } from './useTelegramLinkSection';

/** Her reminders in Telegram. */
export function TelegramLinkSection({ bare }: SectionProps) {
  const { t } = useI18nContext();
  const link = useTelegramLinkSection();
  if (link.isLoading) return <RowsPlaceholder count={1} />;
  if (link.hasFailed) return <FailedRow />;
  return (
    <SettingsRows bare={bare}>
      <ListRow
        icon="paper-plane-outline"
        title={link.title}
        subtitle={t('telegram.link.description')}
        trailing={
          link.linked ? (
            <Button
              title={t('telegram.link.unlink')}
              variant="ghost"
              size="small"
              loading={link.isUnlinking}
              onPress={link.handleUnlink}
            />
          ) : (
            <Button
              title={t('telegram.link.connect')}
              variant="secondary"
              size="small"
              loading={link.isConnecting}
              onPress={link.handleConnect}
            />
          )
        }
      />
      {link.waiting && (
        <SettingsSection bare>
          <Text variant="caption" accessibilityLiveRegion="polite">
            {t('telegram.link.waiting')}
          </Text>
        </SettingsSection>
      )}
    </SettingsRows>
  );
}
