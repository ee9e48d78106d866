/*
 * Shows a button, and in its place the form for a new password while `showPasswordForm` is true.
 * `usePasswordForm` holds the texts, the flag and the request. The keyboard leads through the
 * form: next goes to the new password, and submitting there does the same as the update button.
 */
import { useRef, type ComponentRef } from 'react';

import { useI18nContext } from '@/i18n';
import { Button, NewPasswordField, TextInput, useReaderFocus } from '@/ui';
import { usePasswordForm } from './usePasswordForm';

/** A button that turns into the form. */
export function PasswordForm() {
  const { t } = useI18nContext();
  // Lets the first field pass the focus on to the second. It is null while the form is closed.
  const newPasswordField = useRef<ComponentRef<typeof TextInput>>(null);
  const form = usePasswordForm();
  // Goes to the button or to the first field, whichever is shown.
  const focus = useReaderFocus(form.showPasswordForm);
  if (!form.showPasswordForm) {
    return (
      <Button {...focus} title={t('profile.changePassword')} variant="outline" onPress={form.handleOpen} />
    );
  }
  // The submit behavior of the first field keeps it from blurring on next, so the keyboard stays
  // up while the focus moves on.
  return (
    <>
      <TextInput
        {...focus}
        label={t('profile.currentPassword')}
        value={form.currentPassword}
        onChangeText={form.setCurrentPassword}
        secureTextEntry
        autoCapitalize="none"
        autoComplete="current-password"
        returnKeyType="next"
        submitBehavior="submit"
        onSubmitEditing={() => newPasswordField.current?.focus()}
      />
      <NewPasswordField
        ref={newPasswordField}
        label={t('profile.newPassword')}
        value={form.newPassword}
        onChangeText={form.setNewPassword}
        onSubmitEditing={form.handleChangePassword}
      />
      <Button
        title={t('profile.updatePassword')}
        loading={form.isChangingPassword}
        onPress={form.handleChangePassword}
      />
      <Button title={t('common.cancel')} variant="ghost" onPress={form.handleClose} />
    </>
  );
}
