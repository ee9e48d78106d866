import { currentSession, useShownChanges } from '@ambrel/api-client';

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
  const saveEach = useSaveEach();
  const { run, isRunning: isSaving } = useOneAtATime();

  /** Answers whether it worked. */
  const save = async (work: () => Promise<unknown>, messages?: SaveMessages) => {
    const hasWorked = (await run(() => saveEach(work, messages))) === true;
    if (hasWorked) haptics.success();
    return hasWorked;
  };

  return { save, isSaving };
}

/**
 * Saves what may be on its way side by side, such as switches that she flips one after the other, and tells her how each
 * went: on whatever screen she is by then, but never the next person on this phone.
 */
export function useSaveEach() {
  const { t } = useI18nContext();
  const { show } = useSnackbar();

  /** Answers whether it worked. */
  return async (work: () => Promise<unknown>, { success, failure, explain }: SaveMessages = {}) => {
    const session = currentSession();
    try {
      await work();
    } catch (error) {
      haptics.error();
      const message = explain?.(error) ?? failure ?? t('error.somethingWentWrong');
      show({ message, type: 'error', session });
      return false;
    }
    if (success) show({ message: success, type: 'success', session });
    return true;
  };
}

/**
 * Saves switches. A switch shows what she has chosen from the first moment on: `underWay` are the changes that stand over
 * what the service keeps, the latest last. What she flips meanwhile goes out together; when that is refused, it goes back by
 * itself, and she is told once.
 */
export function useSaveSwitches<Change>(
  name: string,
  send: (take: () => Change[]) => Promise<unknown>,
  messages?: SaveMessages,
) {
  const saveEach = useSaveEach();
  const { underWay, send: sendShown } = useShownChanges(name, send);
  return { underWay, save: (choice: Change) => void saveEach(() => sendShown(choice), messages) };
}
