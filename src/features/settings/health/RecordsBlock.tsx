import { useI18nContext } from '@/i18n';
import { useRole } from '@/session';
import { Button, Stack, Text } from '@/ui';
import { SettingsSection } from '../SettingsSection';
import { useCycleReport } from './useCycleReport';
import { useDataExport } from './useDataExport';

/** Her records, to take along: all of them for another app, and her cycles for her doctor. */
export function RecordsBlock() {
  const { t } = useI18nContext();
  const { isMale } = useRole();
  const { handleExportData, isExporting } = useDataExport();
  return (
    <SettingsSection bare>
      <Button
        title={t('profile.exportData')}
        variant="outline"
        loading={isExporting}
        onPress={handleExportData}
      />
      {!isMale && <CycleReport />}
    </SettingsSection>
  );
}

function CycleReport() {
  const { t } = useI18nContext();
  const { handleDownloadReport, isDownloading } = useCycleReport();
  return (
    <Stack gap="sm">
      <Button
        title={t('reports.downloadReport')}
        variant="outline"
        loading={isDownloading}
        onPress={handleDownloadReport}
      />
      <Text variant="caption">{t('reports.downloadDescription')}</Text>
    </Stack>
  );
}
