/*
 * Lets her set a new method or change a stored one; an id in the route makes the difference. The
 * screen finds the stored record and decides whether a form can be shown at all, MethodForm draws
 * the fields, and useContraceptionForm holds the values and saves them. Fields send their changes
 * up through set and get them back in values.
 */
import { useContraceptionMethods, type ContraceptionMethod } from '@ambrel/api-client';
import { ContraceptionMethodType } from '@ambrel/domain';
import { useState } from 'react';

import { useEnumTranslation, useI18nContext } from '@/i18n';
import {
  Button,
  ChoiceChips,
  DatePickerField,
  ErrorRetry,
  LabelValueRow,
  Notice,
  ScreenContainer,
  ScreenHeader,
  SkeletonForm,
  TextInput,
  TimePickerField,
  useRouteParams,
  useTheme,
} from '@/ui';
import { useContraceptionForm } from './useContraceptionForm';

/** An emergency dose is no method to go by. */
const SELECTABLE_METHOD_TYPES = Object.values(ContraceptionMethodType).filter(
  (type) => type !== ContraceptionMethodType.EMERGENCY,
);

/** Sets a new method, or changes the one that the address names. */
export function ContraceptionEditScreen() {
  const { t } = useI18nContext();
  const { spacing } = useTheme().theme;
  const { id } = useRouteParams<'id'>();
  const { data: methods, isLoading, refetch } = useContraceptionMethods();
  const stored = methods?.find((method) => method.id === id);

  const header = (
    <ScreenHeader
      title={t(id ? 'contraception.form.editTitle' : 'contraception.form.newTitle')}
      backIcon="close"
      backLabel={t('common.close')}
    />
  );
  // A new method needs nothing from the list, so its form opens at once, and the warning about
  // replacing joins it when the list arrives with an active method. With an id the form must wait
  // for the record: without stored it would create a second method and not change the first.
  return (
    <ScreenContainer header={header} style={{ gap: spacing.lg }}>
      {!id || stored ? (
        <MethodForm stored={stored} replacesOne={!id && !!methods?.some(({ isActive }) => isActive)} />
      ) : isLoading ? (
        <SkeletonForm fields={2} />
      ) : (
        <ErrorRetry message={t('contraception.manage.loadError')} onRetry={refetch} />
      )}
    </ScreenContainer>
  );
}

interface MethodFormProps {
  /**
   * Left out for a new method. When it is there, type and start date can't be changed, and an
   * update doesn't send them.
   */
  stored?: ContraceptionMethod;
  /**
   * An active method exists and this form would take its place. False whenever a stored method is
   * edited.
   */
  replacesOne: boolean;
}

/**
 * Which fields appear follows the type in values, so they change as she picks another chip. If she
 * sets a reminder for a COC and then picks IUD_COPPER, the time field gives way to the expiry
 * date. The time stays in values in case she goes back, but null is saved for it.
 */
function MethodForm({ stored, replacesOne }: MethodFormProps) {
  const { t } = useI18nContext();
  const { te } = useEnumTranslation();
  // Taken once when the form opens, so the latest start date she can pick doesn't move with each
  // render.
  const [now] = useState(() => new Date());
  const { values, set, isDailyIntake, isExpiryMethod, handleSubmit, isSubmitting } =
    useContraceptionForm(stored);
  const nameOf = (type: ContraceptionMethodType) => te(`contraception.${type}`);

  return (
    <>
      {stored ? (
        <LabelValueRow label={t('contraception.form.methodLabel')} value={nameOf(stored.type)} />
      ) : (
        <>
          <ChoiceChips
            label={t('contraception.form.methodLabel')}
            choices={SELECTABLE_METHOD_TYPES}
            selected={values.type}
            labelOf={nameOf}
            onPress={(type) => set({ type })}
          />
          <DatePickerField
            label={t('contraception.form.startDate')}
            value={values.startDate}
            maximumDate={now}
            onChange={(startDate) => set({ startDate })}
          />
        </>
      )}
      <TextInput
        label={t('contraception.form.productLabel')}
        placeholder={t('contraception.form.productPlaceholder')}
        value={values.product}
        onChangeText={(product) => set({ product })}
        maxLength={200}
        returnKeyType="done"
      />
      {isDailyIntake && (
        <TimePickerField
          label={t('contraception.form.reminderLabel')}
          value={values.reminderTime}
          onChange={(reminderTime) => set({ reminderTime })}
        />
      )}
      {isExpiryMethod && (
        <DatePickerField
          label={t('contraception.form.expiryLabel')}
          placeholder="–"
          value={values.expiryDate}
          onChange={(expiryDate) => set({ expiryDate })}
        />
      )}
      <TextInput
        label={t('contraception.form.notesLabel')}
        value={values.notes}
        onChangeText={(notes) => set({ notes })}
        maxLength={500}
        multiline
        returnKeyType="done"
        submitBehavior="blurAndSubmit"
        style={{ minHeight: 88, textAlignVertical: 'top' }}
      />
      {replacesOne && <Notice tone="warning" text={t('contraception.form.switchWarning')} />}
      <Button title={t('contraception.form.save')} onPress={handleSubmit} loading={isSubmitting} />
    </>
  );
}
