import { useI18nContext } from '@/i18n';
import { appBuild } from '@/platform/appBuild';
import { openAppLink } from '@/platform/openLink';
import { useAppGateContext } from '@/shell';
import { ListRow } from '@/ui';
import { SettingsRows, type SectionProps } from '../SettingsSection';

/** Which version runs here, and the way to a newer one. */
export function VersionSection({ bare }: SectionProps) {
  const { t } = useI18nContext();
  const { isRequired, isRecommended, storeUrl } = useAppGateContext();
  const hasUpdate = isRequired || isRecommended;

  const build = appBuild.number && ` (build ${appBuild.number})`;
  return (
    <SettingsRows bare={bare}>
      <ListRow
        icon="information-circle-outline"
        title={`${t('profile.version')} ${appBuild.version}${build}`}
        subtitle={hasUpdate ? t('profile.updateAvailable') : undefined}
        onPress={hasUpdate ? () => void openAppLink(storeUrl) : undefined}
      />
    </SettingsRows>
  );
}
