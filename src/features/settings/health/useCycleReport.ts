import { useDownloadCycleReport } from '@ambrel/api-client';

import { useI18nContext } from '@/i18n';
import { canShareFiles } from '@/platform/shareFile';
import { useSave, useSnackbar } from '@/ui';
import { askToShare } from './askToShare';
import { shareDocument } from './shareDocument';

export function useCycleReport() {
  const { t, locale } = useI18nContext();
  const { show } = useSnackbar();
  const download = useDownloadCycleReport();
  const { save, isSaving: isDownloading } = useSave();

  const shareReport = async () => {
    if (!(await canShareFiles())) return show({ message: t('reports.shareUnavailable'), type: 'error' });
    const content = await askToShare(() => download({ locale }));
    if (content) await shareDocument({ name: 'ambrel-cycle-report.pdf', type: 'application/pdf', content });
  };

  return {
    handleDownloadReport: () => save(shareReport, { failure: t('reports.downloadError') }),
    isDownloading,
  };
}
