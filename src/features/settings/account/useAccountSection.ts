import { currentSession, logout, logoutAll, useDeleteAccount, type LastToken } from '@ambrel/api-client';

import { deleteOurHealthData } from '@/features/health-sync';
import { useI18nContext } from '@/i18n';
import { beforeNextSignIn, leave, useAuthStore } from '@/session';
import { useConfirm, useSave, useSnackbar } from '@/ui';
import { useConfirmTwice } from '../useConfirmTwice';

/** The ways out: of this phone, of every phone, and for good. */
export function useAccountSection() {
  const { t } = useI18nContext();
  const { show } = useSnackbar();
  const confirm = useConfirm();
  const confirmTwice = useConfirmTwice();
  const { mutateAsync: deleteAccount } = useDeleteAccount();
  const { save: runDelete, isSaving: isDeleting } = useSave();

  /** She sees the sign-in at once. What goes wrong behind it is told there, as long as nobody else has signed in. */
  const signOut = async (tellService: (token: LastToken) => Promise<void>, failure?: string) => {
    const { areChangesStored, lastToken } = await leave();
    const session = currentSession();
    const complain = (message: string) => show({ message, type: 'error', session });
    if (!areChangesStored) complain(t('log.unsavedTitle'));
    await tellService(lastToken).catch(() => failure && complain(failure));
  };

  const handleLogoutAll = () =>
    confirm({
      icon: 'log-out-outline',
      title: t('alert.logoutAllTitle'),
      message: t('alert.logoutAllMessage'),
      actions: [
        {
          label: t('alert.logoutAllConfirm'),
          variant: 'danger',
          onPress: () => beforeNextSignIn(signOut(logoutAll, t('alert.logoutAllError'))),
        },
        { label: t('common.cancel'), variant: 'ghost' },
      ],
    });

  const deleteEverything = async () => {
    await deleteOurHealthData(); // other apps read it on the phone, and afterwards nobody could take it back
    await deleteAccount();
  };
  const handleDeleteAccount = () =>
    confirmTwice({
      title: t('alert.deleteAccountTitle'),
      message: t('alert.deleteAccountMessage'),
      sureTitle: t('alert.deleteAccountConfirmTitle'),
      sureMessage: t('alert.deleteCycleDataConfirmMessage'),
      sureLabel: t('alert.deleteAccountConfirmButton'),
      onConfirm: async () => {
        if (await runDelete(deleteEverything, { failure: t('alert.deleteAccountError') })) await leave();
      },
    });

  const handleLogout = () => {
    if (useAuthStore.getState().isAuthenticated) beforeNextSignIn(signOut(logout)); // once, if she presses twice
  };

  return { handleLogout, handleLogoutAll, handleDeleteAccount, isDeleting };
}
