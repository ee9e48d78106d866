/*
 * Joins the fixed task list of the domain package with the service's record of what is done and
 * with the current week. From that one merged list come the trimester groups, the overdue tasks
 * and the counts, so they agree with each other. Ticking goes out through the mutations, and
 * nothing is stored here.
 */
import {
  couldNotLoad,
  useCompleteChecklistItem,
  usePregnancyChecklist,
  usePregnancyWeekInfo,
  useUncompleteChecklistItem,
} from '@ambrel/api-client';
import { PREGNANCY_CHECKLIST_ITEMS, type ChecklistItem } from '@ambrel/domain';

import { useSaveEach } from '@/ui';

export interface ChecklistFullItem extends ChecklistItem {
  completed: boolean;
  /** Its week has passed, and it isn't done. */
  isOverdue: boolean;
}

export type ChecklistCategory = ChecklistItem['category'];

/**
 * Sets the order of the cards within a trimester. A category left out here still type-checks, but
 * its tasks would be counted without appearing in any group.
 */
const CATEGORIES: ChecklistCategory[] = ['appointment', 'test', 'preparation', 'shopping', 'education'];

export function useChecklistFull() {
  const checklist = usePregnancyChecklist();
  const weekInfo = usePregnancyWeekInfo();
  const complete = useCompleteChecklistItem();
  const uncomplete = useUncompleteChecklistItem();
  const saveEach = useSaveEach();

  // An unknown week becomes 0, and no task is due before that, so none is overdue.
  const currentWeek = weekInfo.data?.currentWeek ?? 0;
  // Before the checklist arrives this is an empty set, and every task counts as open.
  const done = new Set(checklist.data?.items.filter(({ completed }) => completed).map(({ id }) => id));
  const items = PREGNANCY_CHECKLIST_ITEMS.map((item): ChecklistFullItem => {
    const completed = done.has(item.id);
    // In week 24 an open task of week 20 is overdue, but one of week 24 is not.
    return { ...item, completed, isOverdue: !completed && item.week < currentWeek };
  });

  return {
    trimesterGroups: groupByTrimester(items),
    overdueItems: items.filter(({ isOverdue }) => isOverdue),
    completedCount: items.filter(({ completed }) => completed).length,
    totalCount: items.length,
    isLoading: checklist.isLoading || weekInfo.isLoading,
    /** What she has done isn't known, and would look as if it were still to do. */
    hasFailed: couldNotLoad(checklist),
    refetch: () => void checklist.refetch(),
    toggleItem: (id: string, completed: boolean) =>
      void saveEach(() => (completed ? uncomplete : complete).mutateAsync(id)),
  };
}

/** The tasks of week 13 still belong to the first trimester, unlike the pregnancy's own week 13. */
export const getTrimester = (week: number): 1 | 2 | 3 => (week <= 13 ? 1 : week <= 27 ? 2 : 3);

const groupByTrimester = (items: ChecklistFullItem[]) =>
  ([1, 2, 3] as const)
    .map((trimester) => {
      // Week 27 still falls in the second trimester and week 28 in the third.
      const ofTrimester = items.filter(({ week }) => getTrimester(week) === trimester);
      const categories = CATEGORIES.map((category) => ({
        category,
        items: ofTrimester.filter((item) => item.category === category),
      }));
      // Empty categories go first, because the filter that follows drops a trimester by having no
      // categories left.
      return { trimester, categories: categories.filter((group) => group.items.length > 0) };
    })
    .filter(({ categories }) => categories.length > 0);
