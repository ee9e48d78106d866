/** A field of a notification, if it is a text with something in it. */
export const textOf = (field: unknown): string | undefined =>
  typeof field === 'string' && field !== '' ? field : undefined;
