import {
  useActiveContraceptionMethod,
  useCalendarDays,
  useCurrentPrediction,
  useLogFields,
} from '@ambrel/api-client';
import { CyclePhase, DAILY_INTAKE_METHODS, Gender, LogFieldName, UserGoal } from '@ambrel/domain';
import { useState } from 'react';

import { useAuthStore } from '@/session';
import { toEnum } from '@/ui';
import {
  computeFieldsWithData,
  computeLauncherFields,
  computeVisibleFields,
  suitsRole,
} from './fieldVisibility';
import { useLogFormValue } from './form/LogFormContext';
import { useLogHero } from './hero/useLogHero';

export function useRole() {
  const gender = useAuthStore((state) => state.user?.gender);
  const goal = useAuthStore((state) => state.user?.goal);
  return {
    isMale: gender === Gender.MALE,
    goal: toEnum({ values: UserGoal, value: goal, fallback: UserGoal.TRACKING }),
  };
}

export const useCalendarDay = (date: string) => useCalendarDays({ startDate: date, endDate: date });

/** What the form asks on this day, and in which order. */
export function useLogDay(date: string) {
  const role = useRole();
  const { data: fieldConfigs } = useLogFields();
  const { data: days, isLoading: isCalendarLoading } = useCalendarDay(date);
  const { data: prediction } = useCurrentPrediction();
  const { data: method } = useActiveContraceptionMethod();
  const fieldsWithData = useLogFormValue(computeFieldsWithData);
  const [showAllFields, setShowAllFields] = useState(false);

  const calendarDay = days?.[0];
  const day = {
    phase: calendarDay?.phase ?? null,
    isFertile: calendarDay?.isFertile ?? false,
    isOvulation: calendarDay?.isOvulation ?? false,
    hasDailyContraception: Boolean(method && DAILY_INTAKE_METHODS.includes(method.type)),
  };
  const hero = useLogHero({ ...day, isMale: role.isMale });
  const visibleFields = computeVisibleFields({
    fieldConfigs,
    isCalendarLoading,
    showAllFields,
    calendarDay,
    role,
    activeDate: date,
    prediction,
    fieldsWithData,
  });
  const fields = computeLauncherFields({
    ...day,
    visibleFields,
    isMale: role.isMale,
    consumedFields: hero.consumedFields,
    isPredictedPeriod: day.phase === CyclePhase.MENSTRUAL && !calendarDay?.hasLog,
  });

  return {
    isMale: role.isMale,
    heroVariant: hero.variant,
    isOvulation: day.isOvulation,
    fields,
    offersTests: fields.includes(LogFieldName.TEST_PHOTO),
    hasHiddenFields: fieldConfigs?.some(({ field, visible }) => !visible && suitsRole(field, role)) ?? false,
    showAllFields,
    toggleAllFields: () => setShowAllFields((isOn) => !isOn),
  };
}
