/** What to do this week, to tick off in place. */
export function PregnancyChecklistCard() {
  return null;
}
