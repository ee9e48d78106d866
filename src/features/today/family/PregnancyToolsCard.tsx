/** The way to the kick counter and the contraction timer. */
export function PregnancyToolsCard() {
  return null;
}
