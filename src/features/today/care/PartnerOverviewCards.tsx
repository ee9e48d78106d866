/** Where the women she or he follows are in their cycles. */
export function PartnerOverviewCards() {
  return null;
}
