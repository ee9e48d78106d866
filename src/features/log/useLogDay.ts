import { useLogFields, type LogFieldConfig } from '@ambrel/api-client';
import { CyclePhase, LogFieldName } from '@ambrel/domain';
import { useState } from 'react';

import { useRole } from '@/session';
import {
  computeFieldsWithData,
  computeLauncherFields,
  computeVisibleFields,
  suitsRole,
} from './fieldVisibility';
import { useLogFormValue } from './form/LogFormContext';
import { useLogHero } from './hero/useLogHero';
import type { CycleOfDay } from './useCycleOfDay';

const NO_FIELDS: LogFieldConfig[] = []; // the same at each render, or the fields would be chosen anew for ever

/** What the form asks on this day, and in which order. */
export function useLogDay(date: string, { calendarDay, prediction, hasDailyContraception }: CycleOfDay) {
  const role = useRole();
  const { data: fieldConfigs = NO_FIELDS } = useLogFields();
  const fieldsWithData = useLogFormValue(computeFieldsWithData);
  const [showAllFields, setShowAllFields] = useState(false);

  const day = {
    phase: calendarDay?.phase ?? null,
    isFertile: calendarDay?.isFertile ?? false,
    isOvulation: calendarDay?.isOvulation ?? false,
    hasDailyContraception,
  };
  const hero = useLogHero({ ...day, isMale: role.isMale });
  const visibleFields = computeVisibleFields({
    fieldConfigs,
    showAllFields,
    calendarDay,
    role,
    activeDate: date,
    prediction,
    fieldsWithData,
  });
  const offeredFields = computeLauncherFields({
    ...day,
    visibleFields,
    consumedFields: hero.consumedFields,
    isPredictedPeriod: day.phase === CyclePhase.MENSTRUAL && !calendarDay?.hasLog,
  });
  const fields = useFieldsInPlace(offeredFields, [showAllFields, fieldConfigs]);

  return {
    isMale: role.isMale,
    heroVariant: hero.variant,
    isOvulation: day.isOvulation,
    fields,
    offersTests: fields.includes(LogFieldName.TEST_PHOTO),
    hasHiddenFields: fieldConfigs.some(({ field, visible }) => !visible && suitsRole(field, role)),
    showAllFields,
    toggleAllFields: () => setShowAllFields((isOn) => !isOn),
  };
}

/**
 * Fields come and go with what they hold. On the screen each keeps its place, also once it is empty again, and new ones
 * follow at the end, until she herself chooses other fields.
 */
function useFieldsInPlace(offered: LogFieldName[], choice: readonly unknown[]): LogFieldName[] {
  const [shown, setShown] = useState({ fields: offered, choice });
  const isChosenAnew = choice.some((part, i) => part !== shown.choice[i]);
  const added = offered.filter((field) => !shown.fields.includes(field));
  if (isChosenAnew) setShown({ fields: offered, choice });
  else if (added.length > 0) setShown({ ...shown, fields: [...shown.fields, ...added] });
  return shown.fields;
}
