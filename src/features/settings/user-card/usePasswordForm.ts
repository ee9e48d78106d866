/*
 * Runs the change-password form: whether it is open, what is typed, the checks before sending and
 * the messages after. A successful change ends in handleClose, just as a cancel does.
 */
import { useChangePassword } from '@ambrel/api-client';
import { useState } from 'react';

import { useI18nContext } from '@/i18n';
import { useSave, useSnackbar } from '@/ui';

/**
 * Applies to the new password only: 7 characters are refused, 8 go through.
 */
const MIN_LENGTH = 8;

export function usePasswordForm() {
  const { t } = useI18nContext();
  const { show } = useSnackbar();
  const { mutateAsync: changePassword } = useChangePassword();
  const { save, isSaving: isChangingPassword } = useSave();
  const [showPasswordForm, setShowPasswordForm] = useState(false);
  const [currentPassword, setCurrentPassword] = useState('');
  const [newPassword, setNewPassword] = useState('');

  // Empties both fields as well, so no password is waiting there when the form opens again.
  const handleClose = () => {
    setShowPasswordForm(false);
    setCurrentPassword('');
    setNewPassword('');
  };

  const handleChangePassword = async () => {
    const refuse = (message: string) => show({ message, type: 'error' });
    // Comes before the length check, so an empty field is called missing and not too short.
    if (!currentPassword || !newPassword) return refuse(t('alert.passwordFieldsRequired'));
    if (newPassword.length < MIN_LENGTH) return refuse(t('alert.passwordTooShort'));

    const isChanged = await save(() => changePassword({ currentPassword, newPassword }), {
      success: t('alert.passwordChanged'),
      failure: t('alert.passwordChangeError'),
    });
    // After a failure the form stays open with what she typed.
    if (isChanged) handleClose();
  };

  return {
    showPasswordForm,
    handleOpen: () => setShowPasswordForm(true),
    handleClose,
    currentPassword,
    setCurrentPassword,
    newPassword,
    setNewPassword,
    handleChangePassword,
    isChangingPassword,
  };
}
