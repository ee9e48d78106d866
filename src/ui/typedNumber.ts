/** What she typed as a number, with a point or a comma before the decimals. Null when it is none. */
export function parseTypedNumber(text: string): number | null {
  const typed = text.trim();
  return /^[+-]?(\d+([.,]\d*)?|[.,]\d+)$/.test(typed) ? Number(typed.replace(',', '.')) : null;
}
