/*
 * Shows one form for adding and for editing; an editId in the route makes the difference. The form
 * grows as it is filled in: the category brings its subcategories, and the subcategory is looked
 * up twice, first for its variant and then for the fields of that variant. A stored medication
 * skips both choices, so its kind can't be changed here. Values and handlers come from
 * useAddMedication, and the fields report their changes through set.
 */
import { useMedication, type Medication } from '@ambrel/api-client';
import { MedicationCategory } from '@ambrel/domain';

import { useI18nContext } from '@/i18n';
import {
  Button,
  ChoiceChips,
  ErrorRetry,
  ScreenContainer,
  ScreenHeader,
  SkeletonForm,
  TextInput,
  useRouteParams,
  useTheme,
} from '@/ui';
import { SUBCATEGORY_FORM_VARIANT, subcategoriesOf } from '../schedule/formVariants';
import { FIELDS_OF_VARIANT } from './fieldSets';
import { useAddMedication } from './useAddMedication';

/** Adds a medication, or changes the one that the address names. */
export function AddMedicationScreen() {
  const { t } = useI18nContext();
  const { spacing } = useTheme().theme;
  const { editId = '' } = useRouteParams<'editId'>();
  const { data: stored, isLoading, refetch } = useMedication(editId);

  const header = (
    <ScreenHeader
      title={t(editId ? 'medications.detail.editTitle' : 'medications.addTitle')}
      backIcon="close"
      backLabel={t('common.close')}
    />
  );
  // MedicationForm mounts only when the stored medication is there or none was asked for, so
  // useAddMedication gets it on its first call. The error also needs editId, because a new
  // medication has nothing stored either.
  return (
    <ScreenContainer header={header} style={{ gap: spacing.lg }}>
      {isLoading ? (
        <SkeletonForm fields={3} />
      ) : editId && !stored ? (
        <ErrorRetry onRetry={refetch} />
      ) : (
        <MedicationForm stored={stored} />
      )}
    </ScreenContainer>
  );
}

function MedicationForm({ stored }: { stored?: Medication }) {
  const { t } = useI18nContext();
  const { values, set, handleCategorySelect, handleSubcategorySelect, handleSubmit, isSubmitting } =
    useAddMedication(stored);
  const { category, subcategory } = values;
  // Capitalised so that JSX takes it as a component. Without a subcategory there are no fields,
  // and the save button stays away with them, so a form can't be sent from here before its kind is
  // known.
  const Fields = subcategory && FIELDS_OF_VARIANT[SUBCATEGORY_FORM_VARIANT[subcategory]];

  return (
    <>
      <TextInput
        label={t('medications.nameLabel')}
        placeholder={t('medications.namePlaceholder')}
        value={values.name}
        onChangeText={(name) => set({ name })}
        maxLength={200}
        returnKeyType="done"
      />
      {!stored && (
        <ChoiceChips
          label={t('medications.categoryLabel')}
          choices={Object.values(MedicationCategory)}
          selected={category}
          labelOf={(choice) => t(`medications.cat.${choice}`)}
          onPress={handleCategorySelect}
        />
      )}
      {!stored && category && (
        <ChoiceChips
          label={t('medications.subcategoryLabel')}
          choices={subcategoriesOf(category)}
          selected={subcategory}
          labelOf={(choice) => t(`medications.sub.${choice}`)}
          onPress={handleSubcategorySelect}
        />
      )}
      {Fields && (
        <>
          <Fields values={values} set={set} isStored={stored !== undefined} />
          <Button
            title={t(stored ? 'medications.edit.save' : 'medications.save')}
            onPress={handleSubmit}
            loading={isSubmitting}
          />
        </>
      )}
    </>
  );
}
