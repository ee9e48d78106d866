/** How many of today's quests are done. */
export function QuestSummaryCard() {
  return null;
}
