import {
  couldNotLoad,
  useHealthSyncState,
  useSyncDirections,
  useUpdateSyncDirections,
} from '@ambrel/api-client';
import { dateInWords, HealthSampleType, HealthSyncDirection } from '@ambrel/domain';

import { useI18nContext } from '@/i18n';
import { useSaveEach, useSnackbar } from '@/ui';
import { isExportAllowed, toDirectionMap } from '../directions';
import { requestHealthWritePermissions } from '../healthData';
import { SYNC_STATE_LABEL_KEYS } from '../syncStateLabels';
import { useHealthAccess } from '../useHealthAccess';
import { SYNC_CATEGORIES, SYNC_DIRECTIONS } from './syncRows';

/** The kinds that we write. */
const EXPORTED = [HealthSampleType.MENSTRUAL_FLOW, HealthSampleType.BBT];

export function useHealthSyncSettings() {
  const { t, labelled } = useI18nContext();
  const { show } = useSnackbar();
  const isMissing = useHealthAccess().access === 'missing';
  const { data: states } = useHealthSyncState();
  const settings = useSyncDirections();
  const { mutateAsync: update } = useUpdateSyncDirections();
  const saveEach = useSaveEach();

  const directions = toDirectionMap(settings.data);
  const lastSyncs = new Map(states?.map(({ sampleType, lastSyncAt }) => [sampleType, lastSyncAt]));

  const choose = async (sampleType: HealthSampleType, direction: HealthSyncDirection) => {
    const setting = { sampleType, direction };
    void saveEach(() => update({ preferences: [setting] }), { failure: t('alert.preferencesError') });

    const isWritten = EXPORTED.includes(sampleType) && isExportAllowed(sampleType, toDirectionMap([setting]));
    if (!isWritten || isMissing || (await requestHealthWritePermissions(sampleType))) return;
    show({ message: t('alert.healthPermissionDeniedMessage'), type: 'info' });
  };

  const categories = SYNC_CATEGORIES.map(({ labelKey, rows }) => ({
    label: t(labelKey),
    rows: rows.map(({ sampleType, icon }) => {
      const lastSyncAt = lastSyncs.get(sampleType);
      return {
        key: sampleType,
        icon,
        label: t(SYNC_STATE_LABEL_KEYS[sampleType]),
        lastSync: lastSyncAt && labelled(t('health.lastSync'), dateInWords(new Date(lastSyncAt))),
        direction: directions.get(sampleType) ?? HealthSyncDirection.IMPORT,
        handleChange: (direction: HealthSyncDirection) => void choose(sampleType, direction),
      };
    }),
  }));
  const choices = SYNC_DIRECTIONS.map(({ labelKey, ...choice }) => ({ ...choice, label: t(labelKey) }));

  return {
    categories,
    choices,
    isMissing,
    /** Where her data flows isn't known, and nothing must claim it. */
    hasFailed: couldNotLoad(settings),
    refetch: () => void settings.refetch(),
  };
}
