import { useRef, useState } from 'react';

import { useI18nContext } from '@/i18n';
import { haptics } from '@/platform/haptics';
import { useSnackbar } from '../overlays/SnackbarProvider';

export interface SaveMessages {
  /** Only where the screen itself doesn't show that it worked. */
  success?: string;
  /** Where more can be said than that something went wrong. */
  failure?: string;
  /** The message for a failure that she can do something about. */
  explain?: (failure: unknown) => string | undefined;
}

/** Saves something outside of a form and tells her how it went. A second press while the first is under way does nothing. */
export function useSave() {
  const { t } = useI18nContext();
  const { show } = useSnackbar();
  const isRunning = useRef(false);
  const [isSaving, setIsSaving] = useState(false);

  /** Answers whether it worked. */
  const save = async (work: () => Promise<unknown>, { success, failure, explain }: SaveMessages = {}) => {
    if (isRunning.current) return false;
    isRunning.current = true;
    setIsSaving(true);
    try {
      await work();
      haptics.success();
      if (success) show({ message: success, type: 'success' });
      return true;
    } catch (error) {
      haptics.error();
      show({ message: explain?.(error) ?? failure ?? t('error.somethingWentWrong'), type: 'error' });
      return false;
    } finally {
      isRunning.current = false;
      setIsSaving(false);
    }
  };

  return { save, isSaving };
}
