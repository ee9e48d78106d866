import { untilChangesEnd, useDeleteAccount, useLogoutAll } from '@ambrel/api-client';

import { deleteOurHealthData, releasePhone } from '@/features/health-sync';
import { useI18nContext } from '@/i18n';
import { useConfirm, useSave } from '@/ui';
import { useConfirmTwice } from '../useConfirmTwice';
import { useLeave } from './useLeave';
import { useSignOut } from './useSignOut';

/** The ways out: of this phone, of every phone, and for good. */
export function useAccountSection() {
  const { t } = useI18nContext();
  const confirm = useConfirm();
  const confirmTwice = useConfirmTwice();
  const leave = useLeave();
  const { signOut: handleLogout, isSigningOut } = useSignOut();
  const { mutateAsync: logoutAll } = useLogoutAll();
  const { mutateAsync: deleteAccount } = useDeleteAccount();
  const { save: runLogoutAll, isSaving: isLoggingOutAll } = useSave();
  const { save: runDelete, isSaving: isDeleting } = useSave();

  const handleLogoutAll = () =>
    confirm({
      icon: 'log-out-outline',
      title: t('alert.logoutAllTitle'),
      message: t('alert.logoutAllMessage'),
      actions: [
        {
          label: t('alert.logoutAllConfirm'),
          variant: 'danger',
          onPress: async () => {
            await runLogoutAll(() => untilChangesEnd().then(() => logoutAll()), {
              failure: t('alert.logoutAllError'),
            });
            await leave(); // this phone at least, whatever becomes of the others
          },
        },
        { label: t('common.cancel'), variant: 'ghost' },
      ],
    });

  const deleteEverything = async () => {
    await deleteOurHealthData(); // other apps read it on the phone, and afterwards nobody could take it back
    await deleteAccount();
    await releasePhone().catch(() => {});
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

  return {
    handleLogout,
    isSigningOut,
    handleLogoutAll,
    isLoggingOutAll,
    handleDeleteAccount,
    isDeleting,
  };
}
