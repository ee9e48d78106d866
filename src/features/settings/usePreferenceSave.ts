import { useUpdatePreferences, type PreferencesChange } from '@ambrel/api-client';

import { useI18nContext } from '@/i18n';
import { useSnackbar, type SaveMessages } from '@/ui';

/**
 * Saves preferences and tells her when that fails. What is shown follows the service's answer, so a refused switch is
 * back where it was. Several may be on their way: a quick hand changes one after the other.
 */
export function usePreferenceSave({ success, failure }: SaveMessages = {}) {
  const { t } = useI18nContext();
  const { show } = useSnackbar();
  const { mutateAsync: update, isPending } = useUpdatePreferences();

  const save = async (change: PreferencesChange) => {
    try {
      await update(change);
      if (success) show({ message: success, type: 'success' });
    } catch {
      show({ message: failure ?? t('alert.preferencesError'), type: 'error' });
    }
  };
  return { save, isPending };
}
