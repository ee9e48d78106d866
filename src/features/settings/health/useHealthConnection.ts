import { useHealthSyncState } from '@ambrel/api-client';
import { dateInWords } from '@ambrel/domain';

import {
  requestHealthPermissions,
  SYNC_STATE_LABEL_KEYS,
  useHealthAccess,
  useHealthSync,
} from '@/features/health-sync';
import { useI18nContext } from '@/i18n';
import { useSnackbar } from '@/ui';

export function useHealthConnection() {
  const { t, locale } = useI18nContext();
  const { show } = useSnackbar();
  const { access, askAgain } = useHealthAccess();
  const { syncNow, isSyncing } = useHealthSync();
  const { data: states } = useHealthSyncState();

  const handleConnect = async () => {
    if (!(await requestHealthPermissions())) {
      return show({ message: t('alert.healthPermissionDeniedMessage'), type: 'info' });
    }
    askAgain();
    void syncNow();
  };

  // Kinds that share a name share a line, with the latest of their times.
  const latest = new Map<string, string>();
  for (const { sampleType, lastSyncAt } of states ?? []) {
    const label = t(SYNC_STATE_LABEL_KEYS[sampleType]);
    if (lastSyncAt > (latest.get(label) ?? '')) latest.set(label, lastSyncAt);
  }
  const syncs = [...latest].map(([label, lastSyncAt]) => ({
    label,
    time: dateInWords(new Date(lastSyncAt), locale, { dateStyle: 'medium', timeStyle: 'short' }),
  }));

  return { access, syncs, isSyncing, handleConnect, handleSync: () => void syncNow() };
}
