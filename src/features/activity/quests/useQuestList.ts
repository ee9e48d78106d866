import type { Quest } from '@ambrel/api-client';
import { useMemo } from 'react';

/** The open ones first, and among them the one that is nearest to its end. */
export function useQuestList(quests: Quest[]) {
  return useMemo(
    () => ({
      sortedQuests: [...quests].sort(
        (a, b) => Number(a.completed) - Number(b.completed) || questRatio(b) - questRatio(a),
      ),
      completedCount: quests.filter(({ completed }) => completed).length,
      totalCount: quests.length,
    }),
    [quests],
  );
}

/** How far she is: 1 at the target, and more beyond it. */
export const questRatio = ({ current, target }: Quest): number => (target > 0 ? current / target : 0);
