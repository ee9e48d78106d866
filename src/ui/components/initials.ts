// A letter with its accents, an emoji with its skin tone and what is joined to it.
const CHARACTER = /^.[\p{M}\p{Emoji_Modifier}]*(\u200d.[\p{M}\p{Emoji_Modifier}]*)*/su;

/** The first letters of the first two words. */
export function initialsOf(name: string | null | undefined): string {
  const letters = (name ?? '?').split(' ').flatMap((word) => CHARACTER.exec(word)?.[0] ?? []);
  return letters.slice(0, 2).join('').toUpperCase();
}
