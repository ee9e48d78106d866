/*
 * Checks the records behind the log form: which fields it shows, the options they offer and the
 * stored test photos.
 */
import { z } from 'zod';

import { LogFieldName, LogOptionCategory, TestPhotoType } from '../enums/log';
import { identifier, text, whole } from './fields';

// The records that the log form is built from.

export const logFieldNameSchema = z.enum(LogFieldName);
export const logOptionCategorySchema = z.enum(LogOptionCategory);
export const testPhotoTypeSchema = z.enum(TestPhotoType);

export const logFieldConfigSchema = z.object({
  field: logFieldNameSchema,
  visible: z.boolean(),
  sortOrder: whole(0),
});

/**
 * A missing icon must be stated as null; leaving the key out is refused.
 */
export const logOptionSchema = z.object({
  id: identifier,
  category: logOptionCategorySchema,
  slug: text({ min: 1, max: 100 }),
  name: text({ min: 1, max: 100 }),
  icon: text().nullable(),
  isDefault: z.boolean(),
  sortOrder: whole(0),
});

/**
 * Here lineIntensity and notes must be present, if only as null, while a photo sent with a day's
 * log may omit them.
 */
export const testPhotoDtoSchema = z.object({
  id: identifier,
  testType: testPhotoTypeSchema,
  imageUrl: z.url(),
  lineIntensity: whole(0, 100).nullable(),
  notes: text({ max: 500 }).nullable(),
});
