import type { Quest } from '@ambrel/api-client';
import { useFocusEffect } from 'expo-router';
import { useCallback, useState } from 'react';

/**
 * The open ones first, and among them the one that is nearest to its end. So she finds them when she comes, and there they
 * stay until she comes again: one that moved with its progress would have put another under her finger.
 */
export function useQuestList(quests: Quest[]) {
  const [order, setOrder] = useState<string[]>([]);
  useFocusEffect(useCallback(() => setOrder([]), []));

  const newcomers = quests.filter(({ id }) => !order.includes(id)).sort(compareQuests);
  if (newcomers.length > 0) setOrder([...order, ...newcomers.map(({ id }) => id)]);

  return {
    sortedQuests: order.flatMap((id) => quests.find((quest) => quest.id === id) ?? []),
    completedCount: quests.filter(({ completed }) => completed).length,
    totalCount: quests.length,
  };
}

const compareQuests = (a: Quest, b: Quest): number =>
  Number(a.completed) - Number(b.completed) || questRatio(b) - questRatio(a);

/** How far she is: 1 at the target, and more beyond it. */
export const questRatio = ({ current, target }: Quest): number => (target > 0 ? current / target : 0);
