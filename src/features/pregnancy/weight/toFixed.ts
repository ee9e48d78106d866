/** Rounds as on paper: 5.35 becomes 5.4, although the computer holds a little less than 5.35. */
export function toFixed(value: number, digits: number): string {
  const rounded = Math.round(Number(`${Math.abs(value)}e${digits}`)) / 10 ** digits;
  return (rounded && value < 0 ? -rounded : rounded).toFixed(digits);
}
