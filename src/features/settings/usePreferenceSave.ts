import { useUpdatePreferences, type PreferencesUpdate } from '@ambrel/api-client';

import { useI18nContext } from '@/i18n';
import { useSaveEach, type SaveMessages } from '@/ui';

/** Saves preferences. What is shown follows the service's answer, so a refused switch is back where it was. */
export function usePreferenceSave({ success, failure }: SaveMessages = {}) {
  const { t } = useI18nContext();
  const saveEach = useSaveEach();
  const { mutateAsync: update, isPending } = useUpdatePreferences();

  const save = (change: PreferencesUpdate) =>
    saveEach(() => update(change), { success, failure: failure ?? t('alert.preferencesError') });
  return { save, isPending };
}
