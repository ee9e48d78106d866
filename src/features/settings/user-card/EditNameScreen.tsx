/*
 * Lets her edit her display name in one field with a counter below it. `useEditNameScreen` holds
 * the draft, judges it and saves it; the done key and the button both call its `handleSave`. The
 * field is focused shortly after the screen has mounted.
 */
import { useEffect, useRef, type ComponentRef } from 'react';

import { useI18nContext } from '@/i18n';
import { Button, ScreenContainer, ScreenHeader, Text, TextInput, useTheme } from '@/ui';
import { useEditNameScreen } from './useEditNameScreen';

/**
 * Serves as the limit of the field and as the total in the counter, so the two agree.
 */
const MAX_LENGTH = 50;
const OPENING_MS = 100; // a keyboard that comes earlier makes the screen jump as it rises

export function EditNameScreen() {
  const { t } = useI18nContext();
  const { spacing, typography } = useTheme().theme;
  const field = useRef<ComponentRef<typeof TextInput>>(null);
  const { name, setName, length, isValid, handleSave, isSaving } = useEditNameScreen();

  // Runs once per mount. The clean-up stops the timer if she leaves before it fires.
  useEffect(() => {
    const timer = setTimeout(() => field.current?.focus(), OPENING_MS);
    return () => clearTimeout(timer);
  }, []);

  const header = (
    <ScreenHeader title={t('profile.editDisplayName')} backIcon="close" backLabel={t('common.close')} />
  );
  // The submit behavior keeps the field focused after the done key, so the keyboard stays up. That
  // key calls `handleSave` even while the button is disabled for an invalid name.
  return (
    <ScreenContainer header={header} style={{ gap: spacing.sm, paddingTop: spacing.lg }}>
      <TextInput
        ref={field}
        accessibilityLabel={t('profile.displayNameLabel')}
        placeholder={t('profile.displayNamePlaceholder')}
        value={name}
        onChangeText={setName}
        maxLength={MAX_LENGTH}
        autoComplete="name"
        returnKeyType="done"
        submitBehavior="submit"
        onSubmitEditing={handleSave}
        style={{ fontSize: typography.sizes.xl, fontWeight: '500' }}
      />
      <Text variant="caption" style={{ alignSelf: 'flex-end' }}>
        {`${length}/${MAX_LENGTH}`}
      </Text>
      <Button title={t('common.save')} disabled={!isValid} loading={isSaving} onPress={handleSave} />
    </ScreenContainer>
  );
}
