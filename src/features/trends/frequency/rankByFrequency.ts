const MAX_ITEMS = 6;

export interface FrequencyItem {
  type: string;
  count: number;
}

/** What occurs most often comes first; of two that occur equally often, the one that was met first. */
export function rankByFrequency(entries: { type: string }[]): FrequencyItem[] {
  const counts = new Map<string, number>();
  for (const { type } of entries) counts.set(type, (counts.get(type) ?? 0) + 1);
  return [...counts]
    .map(([type, count]) => ({ type, count }))
    .sort((a, b) => b.count - a.count)
    .slice(0, MAX_ITEMS);
}
