/*
 * Checks the requests that read and edit translated labels. Reading a bundle or creating a label
 * needs a language; listing does not.
 */
import { z } from 'zod';

import { text, wholeFromText } from './fields';

/** The service has labels in fewer languages than the app speaks. */
const labelLocale = z.enum(['en', 'ru', 'he', 'de', 'fr', 'es', 'pt', 'zh']);
const value = text({ min: 1, max: 500 });

export const enumTranslationBundleQuerySchema = z.object({
  locale: labelLocale,
  version: wholeFromText(0).default(0),
});

export const createEnumTranslationSchema = z.object({
  key: text({ min: 1, max: 100 }),
  locale: labelLocale,
  value,
});

/**
 * Carries the value alone, so key and language are not part of a change.
 */
export const updateEnumTranslationSchema = z.object({ value });

export const enumTranslationListQuerySchema = z.object({
  locale: labelLocale.optional(),
  prefix: text({ max: 50 }).optional(),
});
