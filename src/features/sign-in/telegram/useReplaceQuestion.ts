import { useI18nContext } from '@/i18n';
import { currentUser } from '@/session';
import { useConfirm } from '@/ui';

/** A link may sign in someone else than the one who uses the phone now. She is asked first; with nobody there it is yes. */
export function useReplaceQuestion() {
  const { t } = useI18nContext();
  const confirm = useConfirm();

  return () =>
    new Promise<boolean>((answer) => {
      const user = currentUser();
      if (!user) return answer(true);

      confirm({
        title: 'Sign in with another account?',
        message: `${user.displayName || user.email} is signed in on this device and will be signed out.`,
        icon: 'swap-horizontal-outline',
        actions: [
          { label: 'Switch account', onPress: () => answer(true) },
          { label: t('common.cancel'), onPress: () => answer(false) },
        ],
        onDismiss: () => answer(false),
      });
    });
}
