import { useExportData } from '@ambrel/api-client';

import { useI18nContext } from '@/i18n';
import { share } from '@/platform/share';
import { useSave } from '@/ui';
import { askToShare } from './askToShare';
import { shareDocument } from './shareDocument';

/** Android refuses to hand on a longer text. */
const MAX_TEXT_LENGTH = 100_000;

/** Everything that the service keeps about her, handed to an app that she chooses. */
export function useDataExport() {
  const { t } = useI18nContext();
  const { refetch } = useExportData();
  const { save, isSaving: isExporting } = useSave();

  const exportData = async () => {
    const data = await askToShare(async () => {
      const answer = await refetch();
      if (answer.error) throw answer.error; // its `data` is what an earlier export brought
      return answer.data;
    });
    if (data) await shareExport(JSON.stringify(data, null, 2), t('alert.exportDataTitle'));
  };
  return {
    handleExportData: () => save(exportData, { failure: t('alert.exportDataError') }),
    isExporting,
  };
}

const shareExport = (text: string, title: string): Promise<void> =>
  text.length > MAX_TEXT_LENGTH
    ? shareDocument({ name: 'ambrel-data-export.json', type: 'application/json', content: text })
    : share({ title, message: text });
