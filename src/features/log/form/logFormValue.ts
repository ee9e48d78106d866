import type { DailyLog, EditableDay, TestPhoto } from '@ambrel/api-client';
import { saidNoBleeding, TestPhotoType, type TextKey } from '@ambrel/domain';
import { z } from 'zod';

import { DAY_FIELDS, type Field } from './dayFields';

/** A day as she edits it. */
export type LogFormValue = {
  [Name in keyof EditableDay]: z.output<(typeof DAY_FIELDS)[Name]['shape']>;
} & {
  /** These come and go by calls of their own. */
  testPhotos: LogTestEntry[];
};

export type LogTestEntry = z.output<typeof testEntry>;

const testEntry = z.object({
  /** The service's. A test that it has never seen has none. */
  id: z.string().optional(),
  /** A picture on this device or on the web, or none. */
  uri: z.string().nullable(),
  testType: z.enum(TestPhotoType),
  lineIntensity: z.number(),
  notes: z.string(),
});

export const NEW_LINE_INTENSITY = 5;

/** Reads what the phone kept, field by field. */
export const logFormShape = z.object({
  ...forEachField(({ shape }) => shape),
  testPhotos: z.array(testEntry).catch([]),
}) as z.ZodType as z.ZodType<LogFormValue>;

export const EMPTY_LOG_FORM = logFormShape.parse({});

export function toLogForm(log: DailyLog | null): LogFormValue {
  if (!log) return EMPTY_LOG_FORM;
  const day = { ...log, noBleedingConfirmed: saidNoBleeding(log) };
  const fields = forEachField(({ toForm }, name) => {
    const stored = day[name];
    return stored == null ? EMPTY_LOG_FORM[name] : toForm(stored);
  });
  return { ...fields, testPhotos: (log.testPhotos ?? []).map(toTestEntry) } as LogFormValue;
}

export const toDay = (form: LogFormValue) =>
  forEachField(({ toLog }, name) => toLog(form[name])) as EditableDay;

/** The key of what she reads when something can't be saved as she typed it. */
export const findError = (form: LogFormValue): TextKey | null | undefined =>
  Object.values(forEachField(({ errorIn }, name) => errorIn?.(form[name]))).find(Boolean);

export const toTestEntry = ({ id, imageUrl, testType, lineIntensity, notes }: TestPhoto): LogTestEntry => ({
  id,
  uri: imageUrl || null,
  testType,
  lineIntensity: lineIntensity ?? NEW_LINE_INTENSITY,
  notes: notes ?? '',
});

/** A day, or a part of it, as text. */
export const serialize = (part: unknown): string =>
  JSON.stringify(part, (_name, value) => (value instanceof Map ? [...value] : value));

export const isSame = (part: unknown, other: unknown) => serialize(part) === serialize(other);

/** No type can follow a value through the table, so what comes out is cast. */
function forEachField<Part>(convert: (field: Field<unknown, unknown>, name: keyof EditableDay) => Part) {
  const entries = Object.entries(DAY_FIELDS) as [keyof EditableDay, Field<unknown, unknown>][];
  return Object.fromEntries(entries.map(([name, field]) => [name, convert(field, name)]));
}
