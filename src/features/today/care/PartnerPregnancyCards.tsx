/** The pregnant women among the followed partners. */
export function PartnerPregnancyCards() {
  return null;
}
