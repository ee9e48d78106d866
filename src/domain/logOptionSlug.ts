const MAX_LENGTH = 100;

/**
 * What a log stores for an option that she added, "Ear ache" as "EAR_ACHE". Letters of every alphabet count: with the
 * Latin ones alone, all names in Russian or Hindi would come to the same nothing.
 */
export function logOptionSlug(name: string): string {
  const slug = name
    .toUpperCase()
    .replace(/[^\p{L}\p{M}\p{N}]+/gu, '_')
    .replace(/^_|_$/g, '');
  return (slug || name).slice(0, MAX_LENGTH);
}
