/**
 * A value or a key that no text speaks of, such as an option that she has deleted or a value that is newer than this
 * version: "LOW_ENERGY" reads "Low energy". A table of texts that doesn't hold the value gives none.
 */
export function inWords(value = ''): string {
  const words = value.slice(value.lastIndexOf('.') + 1).replaceAll('_', ' ');
  return words.charAt(0) + words.slice(1).toLowerCase();
}
