import type { z } from 'zod';

/** One message for each field: the first thing that is wrong with it. */
export function fieldErrors<Field extends string>(error: z.ZodError): Partial<Record<Field, string>> {
  const messages: Partial<Record<Field, string>> = {};
  for (const { path, message } of error.issues) messages[path[0] as Field] ??= message;
  return messages;
}
