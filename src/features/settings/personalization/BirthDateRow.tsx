/*
 * Shows the birth date as a pressable row and swaps it for a date picker while it is being edited.
 * Pressing the row starts the edit, and the picker stays until the hook has saved the chosen day.
 */
import { useI18nContext } from '@/i18n';
import { DatePickerField, ListRow, useReaderFocus } from '@/ui';
import { SettingsSection } from '../SettingsSection';
import { useBirthDateRow } from './useBirthDateRow';

export function BirthDateRow() {
  const { t } = useI18nContext();
  const { birthDay, shownDate, limits, isEditing, handleEdit, handleChange } = useBirthDateRow();
  const focus = useReaderFocus(isEditing);
  if (isEditing) {
    return (
      <SettingsSection bare>
        <DatePickerField
          {...focus}
          label={t('personalization.birthDate')}
          placeholder="YYYY-MM-DD"
          value={birthDay}
          onChange={handleChange}
          {...limits}
        />
      </SettingsSection>
    );
  }
  // Without a birth date `shownDate` is an empty string, so `||` puts the invitation to add one in
  // its place.
  return (
    <ListRow
      {...focus}
      title={t('personalization.birthDate')}
      value={shownDate || t('personalization.addBirthDate')}
      onPress={handleEdit}
    />
  );
}
