/*
 * Puts a form for the baby's name, measures and gender into a bottom sheet, for a new record as
 * well as for an existing one. The hook holds the form and the saving; BabyFields shows the values
 * and reports each change back, and the buttons save or close. In an existing record the birth
 * date is not offered for change.
 */
import { Gender } from '@ambrel/domain';

import { useI18nContext } from '@/i18n';
import { BottomSheet, Button, Chip, DatePickerField, Row, Stack, Text, TextInput } from '@/ui';
import { MAX_NAME_LENGTH, useBabyProfileEditSheet } from './useBabyProfileEditSheet';

interface BabyProfileEditSheetProps {
  visible: boolean;
  onClose: () => void;
}

/** Adds her baby, or changes what is known about it. */
export function BabyProfileEditSheet({ visible, onClose }: BabyProfileEditSheetProps) {
  const { t } = useI18nContext();
  // The hook runs whether the sheet is open or not, because visible goes to BottomSheet alone.
  // Closing the sheet therefore does not by itself reset what the hook keeps.
  const sheet = useBabyProfileEditSheet({ onClose });
  // During a save, Cancel is disabled and the save button shows that it is busy.
  const { isEdit, isSubmitting } = sheet;

  return (
    <BottomSheet
      visible={visible}
      onClose={onClose}
      title={t(isEdit ? 'baby.edit.editTitle' : 'baby.edit.createTitle')}
      keyboardAware>
      <Stack gap="md">
        <BabyFields {...sheet} />
        <Button title={t('baby.edit.save')} loading={isSubmitting} onPress={sheet.handleSave} />
        <Button title={t('common.cancel')} variant="plain" disabled={isSubmitting} onPress={onClose} />
      </Stack>
    </BottomSheet>
  );
}

/**
 * All that the hook returns except the saving, which belongs to the buttons. A field added to the
 * hook becomes part of these props without being named here.
 */
type BabyFieldsProps = Omit<ReturnType<typeof useBabyProfileEditSheet>, 'isSubmitting' | 'handleSave'>;

/**
 * Each input passes change an object with just the field it edits, such as { weight }. Weight and
 * length are kept as the text she types, so an unfinished "3." can stand in the field until it is
 * checked.
 */
function BabyFields({ form, change, toggleGender, isEdit, ...sheet }: BabyFieldsProps) {
  const { t } = useI18nContext();
  return (
    <>
      <TextInput
        label={t('baby.edit.nameLabel')}
        placeholder={t('baby.edit.namePlaceholder')}
        value={form.name}
        onChangeText={(name) => change({ name })}
        maxLength={MAX_NAME_LENGTH}
        returnKeyType="done"
      />
      {!isEdit && (
        <DatePickerField
          label={t('baby.edit.birthDateLabel')}
          value={form.birthDate}
          onChange={(birthDate) => change({ birthDate })}
          maximumDate={sheet.birthDateMaxDate}
        />
      )}
      <TextInput
        label={t('baby.edit.weightLabel')}
        value={form.weight}
        onChangeText={(weight) => change({ weight })}
        inputMode="decimal"
        error={sheet.weightError}
      />
      <TextInput
        label={t('baby.edit.lengthLabel')}
        value={form.length}
        onChangeText={(length) => change({ length })}
        inputMode="decimal"
        error={sheet.lengthError}
      />
      <Stack gap="sm">
        <Text variant="caption">{t('baby.edit.genderLabel')}</Text>
        <Row gap="sm" wrap>
          {GENDERS.map(({ gender, label }) => (
            <Chip
              key={gender}
              label={t(label)}
              selected={gender === form.gender}
              onPress={() => toggleGender(gender)}
            />
          ))}
        </Row>
      </Stack>
    </>
  );
}

/**
 * The chips appear in this order. The constant may stand below BabyFields because it is read at
 * render time, when the whole module has run; "as const" keeps each label as its exact text key.
 */
const GENDERS = [
  { gender: Gender.FEMALE, label: 'baby.edit.genderFemale' },
  { gender: Gender.MALE, label: 'baby.edit.genderMale' },
] as const;
