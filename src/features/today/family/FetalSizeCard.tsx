/** How big her baby is this week. */
export function FetalSizeCard() {
  return null;
}
