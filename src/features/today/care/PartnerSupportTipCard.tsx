/** How he can support his partner today. */
export function PartnerSupportTipCard() {
  return null;
}
