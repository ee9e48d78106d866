import { useI18nContext } from '@/i18n';
import { haptics } from '@/platform/haptics';
import { useSnackbar } from '../overlays/SnackbarProvider';
import { useOneAtATime } from './useOneAtATime';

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
  const { run, isRunning: isSaving } = useOneAtATime();

  /** Answers whether it worked. */
  const save = async (work: () => Promise<unknown>, { success, failure, explain }: SaveMessages = {}) => {
    const hasWorked = await run(async () => {
      try {
        await work();
      } catch (error) {
        haptics.error();
        show({ message: explain?.(error) ?? failure ?? t('error.somethingWentWrong'), type: 'error' });
        return false;
      }
      haptics.success();
      if (success) show({ message: success, type: 'success' });
      return true;
    });
    return hasWorked === true;
  };

  return { save, isSaving };
}
