import { useLogFields } from '@ambrel/api-client';
import { CyclePhase, LogFieldName } from '@ambrel/domain';
import { useState } from 'react';

import { useRole } from '@/session';
import {
  computeFieldsWithData,
  computeLauncherFields,
  computeVisibleFields,
  fieldsUntilKnown,
  suitsRole,
} from './fieldVisibility';
import { useLogFormStore, useLogFormValue } from './form/LogFormContext';
import { useLogHero } from './hero/useLogHero';
import { useCycleOfDay } from './useCycleOfDay';

/** What the form asks on this day, and in which order. */
export function useLogDay() {
  const { date } = useLogFormStore();
  const cycleOfDay = useCycleOfDay();
  const { calendarDay, prediction, hasDailyContraception } = cycleOfDay;
  const role = useRole();
  const { data: fieldConfigs } = useLogFields();
  const fieldsWithData = useLogFormValue(computeFieldsWithData);
  const [showAllFields, setShowAllFields] = useState(false);

  const day = {
    phase: calendarDay?.phase ?? null,
    isFertile: calendarDay?.isFertile ?? false,
    isOvulation: calendarDay?.isOvulation ?? false,
    hasDailyContraception,
  };
  const hero = useLogHero({ ...day, isMale: role.isMale });
  const visibleFields = fieldConfigs
    ? computeVisibleFields({
        fieldConfigs,
        showAllFields,
        calendarDay,
        role,
        activeDate: date,
        prediction,
        fieldsWithData,
      })
    : fieldsUntilKnown(role, fieldsWithData);
  const offeredFields = computeLauncherFields({
    ...day,
    visibleFields,
    consumedFields: hero.consumedFields,
    isPredictedPeriod: day.phase === CyclePhase.MENSTRUAL && !calendarDay?.hasLog,
  });
  const fields = useFieldsInPlace(offeredFields, [showAllFields, fieldConfigs, cycleOfDay]);

  return {
    isMale: role.isMale,
    heroVariant: hero.variant,
    isOvulation: day.isOvulation,
    fields,
    offersTests: fields.includes(LogFieldName.TEST_PHOTO),
    hasHiddenFields: fieldConfigs?.some(({ field, visible }) => !visible && suitsRole(field, role)),
    showAllFields,
    toggleAllFields: () => setShowAllFields((isOn) => !isOn),
  };
}

/**
 * Fields come and go with what they hold. On the screen each keeps its place, also once it is empty again, and new ones
 * follow at the end, until she herself chooses other fields or saves the day. Settings that only load late are no choice.
 */
function useFieldsInPlace(offered: LogFieldName[], choice: readonly unknown[]): LogFieldName[] {
  const [shown, setShown] = useState({ fields: offered, choice });
  const changed = choice.flatMap((part, i) => (part === shown.choice[i] ? [] : [shown.choice[i]]));
  const added = offered.filter((field) => !shown.fields.includes(field));
  const isChosenAnew = changed.some((before) => before !== undefined);
  if (isChosenAnew) setShown({ fields: offered, choice });
  else if (changed.length + added.length > 0) setShown({ fields: [...shown.fields, ...added], choice });
  return shown.fields;
}
