/*
 * Shows a bottom sheet in which a partner's nickname is typed, saved or cleared. The outer
 * component owns the sheet and its title, the inner form owns the text through useNicknameModal.
 * The same onClose serves the sheet, the cancel button and a successful save, and the caller
 * answers it by setting visible to false.
 */
import { StyleSheet } from 'react-native';

import { useI18nContext } from '@/i18n';
import { BottomSheet, Button, Stack, TextInput, useTheme } from '@/ui';
import { useNicknameModal, type NicknameModalModel } from './useNicknameModal';

/**
 * Everything but visible is handed on to the form unchanged.
 */
interface NicknameModalProps extends NicknameModalModel {
  visible: boolean;
}

/** Her own name for a linked partner. */
export function NicknameModal({ visible, ...model }: NicknameModalProps) {
  const { t } = useI18nContext();
  return (
    <BottomSheet
      visible={visible}
      onClose={model.onClose}
      title={t(model.currentNickname ? 'me.partners.editNickname' : 'me.partners.setNickname')}
      keyboardAware>
      <NicknameForm {...model} />
    </BottomSheet>
  );
}

/** Mounted with the sheet, so that what she typed and left is gone when it opens again. */
function NicknameForm(model: NicknameModalModel) {
  const { t } = useI18nContext();
  const { spacing } = useTheme().theme;
  // The text takes its start value from currentNickname at mount and doesn't follow later changes
  // of it, so the form must not outlive one opening of the sheet.
  const { value, setValue, handleSave, handleClear, isSaving, hasExistingNickname } = useNicknameModal(model);
  return (
    <Stack gap="sm">
      <TextInput
        accessibilityLabel={t('me.partners.nickname')}
        placeholder={t('me.partners.nicknamePlaceholder')}
        value={value}
        onChangeText={setValue}
        maxLength={50}
        autoFocus
        returnKeyType="done"
        onSubmitEditing={handleSave}
        style={styles.field}
      />
      <Button
        title={t('common.save')}
        disabled={value.trim() === ''}
        loading={isSaving}
        onPress={handleSave}
        style={{ marginTop: spacing.md }}
      />
      {hasExistingNickname && (
        <Button
          title={t('me.partners.clearNickname')}
          variant="ghost"
          disabled={isSaving}
          onPress={handleClear}
        />
      )}
      <Button title={t('me.partners.cancel')} variant="plain" onPress={model.onClose} />
    </Stack>
  );
}

const styles = StyleSheet.create({ field: { minHeight: 48 } });
