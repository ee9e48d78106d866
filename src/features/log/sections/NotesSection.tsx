import { StyleSheet } from 'react-native';

import { useI18nContext } from '@/i18n';
import { TextInput } from '@/ui';
import { useLogFormFields, useLogFormValue } from '../form/LogFormContext';

/** The service takes no more. */
const MAX_LENGTH = 2000;

export function NotesSection() {
  const { t } = useI18nContext();
  const notes = useLogFormValue((form) => form.notes);
  const { setNotes } = useLogFormFields();
  return (
    <TextInput
      accessibilityLabel={t('log.notes')}
      value={notes}
      onChangeText={setNotes}
      placeholder={t('log.notesPlaceholder')}
      maxLength={MAX_LENGTH}
      multiline
      numberOfLines={4}
      style={styles.notes}
    />
  );
}

const styles = StyleSheet.create({ notes: { minHeight: 100, textAlignVertical: 'top' } });
