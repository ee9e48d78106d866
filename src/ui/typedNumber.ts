/** What she typed as a number, with a point or a comma before the decimals. Null when it is none. */
export function parseTypedNumber(text: string): number | null {
  const typed = latinDigits(text).trim().replace(/[,٫،]/, '.');
  return /^[+-]?(\d+(\.\d*)?|\.\d+)$/.test(typed) ? Number(typed) : null;
}

/** Arabic, Persian and Hindi keyboards have ten signs of their own, in the order from 0 to 9. */
const ZEROS = ['٠', '۰', '०'].map((zero) => zero.codePointAt(0)!);

export const latinDigits = (text: string): string =>
  text.replace(/[٠-٩۰-۹०-९]/g, (sign) => {
    const code = sign.codePointAt(0)!;
    return String(code - ZEROS.findLast((zero) => zero <= code)!);
  });
