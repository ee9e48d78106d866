import type { CalendarDay, CyclePrediction, LogFieldConfig } from '@ambrel/api-client';
import {
  FEMALE_ONLY_FIELDS,
  getFieldPhasePriority,
  isFieldVisibleForPhase,
  LogFieldName,
  MALE_DEFAULT_FIELDS,
  POSTPARTUM_ONLY_FIELDS,
  PREGNANCY_ONLY_FIELDS,
  UserGoal,
  type CyclePhase,
} from '@ambrel/domain';

import type { LogFormValue } from './form/logFormValue';
import { LOG_FIELDS } from './logFields';

type Fields = ReadonlySet<LogFieldName>;

const { BLEEDING, TEMPERATURE, CERVICAL_MUCUS, SYMPTOMS, MOODS, NOTES } = LogFieldName;
const HER_FIRST_FIELDS = [BLEEDING, TEMPERATURE, CERVICAL_MUCUS, SYMPTOMS, MOODS, NOTES];

/** Whose log it is. */
export interface Role {
  isMale: boolean;
  goal: UserGoal;
}

/** Some fields make sense only to women, in a pregnancy or after a birth. */
export function suitsRole(field: LogFieldName, { isMale, goal }: Role): boolean {
  // The goal counts for women alone: a man whose role carries the goal PREGNANT still gets no
  // pregnancy fields.
  if (isMale && FEMALE_ONLY_FIELDS.has(field)) return false;
  if (PREGNANCY_ONLY_FIELDS.has(field)) return !isMale && goal === UserGoal.PREGNANT;
  if (POSTPARTUM_ONLY_FIELDS.has(field)) return !isMale && goal === UserGoal.POSTPARTUM;
  return true;
}

/**
 * A field without a holdsData check counts as empty.
 */
export const computeFieldsWithData = (form: LogFormValue): Fields =>
  new Set(Object.values(LogFieldName).filter((field) => LOG_FIELDS[field].holdsData?.(form)));

/** What the form offers as long as her choice is not here. */
export function fieldsUntilKnown({ isMale }: Role, fieldsWithData: Fields): LogFieldConfig[] {
  const first = isMale ? MALE_DEFAULT_FIELDS : HER_FIRST_FIELDS;
  // The Set drops repeats and keeps the first position. For a woman with data in NOTES and STRESS,
  // NOTES stays sixth and STRESS follows with sortOrder 6.
  return [...new Set([...first, ...fieldsWithData])]
    .filter((field) => !isMale || !FEMALE_ONLY_FIELDS.has(field))
    .map((field, sortOrder) => ({ field, visible: true, sortOrder }));
}

interface OfferedFields {
  fieldConfigs: LogFieldConfig[];
  showAllFields: boolean;
  calendarDay?: CalendarDay;
  role: Role;
  activeDate: string;
  prediction?: CyclePrediction | null;
  fieldsWithData: Fields;
}

/** Her choice of fields, less what makes no sense on this day. What holds data is always there. */
export function computeVisibleFields({
  fieldConfigs,
  showAllFields,
  calendarDay,
  role,
  activeDate,
  prediction,
  fieldsWithData,
}: OfferedFields): LogFieldConfig[] {
  // Without a calendar day nothing is known about the phase, so each field fits.
  const fitsDay = (field: LogFieldName) =>
    !calendarDay ||
    isFieldVisibleForPhase({
      field,
      phase: calendarDay.phase,
      goal: role.goal,
      dayDate: activeDate,
      fertileStart: prediction?.fertileStart,
      fertileEnd: prediction?.fertileEnd,
    });
  return fieldConfigs
    .filter(({ field, visible }) => {
      // Has to come before the role check, so that nausea logged in a pregnancy stays visible
      // after the goal has changed. For a man the role check comes first, even for fields with
      // data.
      if (fieldsWithData.has(field) && !role.isMale) return true;
      if (!suitsRole(field, role)) return false;
      // A field that is switched off still appears when it holds data or all fields are shown.
      // Otherwise it needs both its switch and a fitting day.
      return fieldsWithData.has(field) || showAllFields || (visible && fitsDay(field));
    })
    .sort((a, b) => a.sortOrder - b.sortOrder);
}

interface LaunchedFields {
  visibleFields: LogFieldConfig[];
  /** The hero shows them already. */
  consumedFields: readonly LogFieldName[];
  hasDailyContraception: boolean;
  phase: CyclePhase | null;
  isFertile: boolean;
  isOvulation: boolean;
  isPredictedPeriod: boolean;
}

/** What the launcher offers, the likeliest first. */
export function computeLauncherFields({
  visibleFields,
  consumedFields,
  ...day
}: LaunchedFields): LogFieldName[] {
  return visibleFields
    .map(({ field }) => field)
    .filter((field) => {
      // BREASTFEEDING is left out here even when computeVisibleFields lets it through.
      if (consumedFields.includes(field) || field === LogFieldName.BREASTFEEDING) return false;
      return field !== LogFieldName.CONTRACEPTION_INTAKE || day.hasDailyContraception;
    })
    .sort(
      (a, b) => getFieldPhasePriority({ field: a, ...day }) - getFieldPhasePriority({ field: b, ...day }),
    );
}
