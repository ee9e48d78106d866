/** What to read in this week of pregnancy. */
export function PregnancyArticlesCard() {
  return null;
}
