import { useRetryAll } from '@ambrel/api-client';

import { useI18nContext } from '@/i18n';
import { Button, ListRow } from '@/ui';

/** Stands in for what could not be loaded. It mostly fails together, so each of these rows tries all of it again. */
export function FailedRow() {
  const { t } = useI18nContext();
  const retry = useRetryAll();
  return (
    <ListRow
      icon="cloud-offline-outline"
      title={t('error.somethingWentWrong')}
      trailing={<Button title={t('common.retry')} variant="ghost" size="small" onPress={retry} />}
    />
  );
}
