/*
 * Cuts the week's checklist to four rows, passes on the counts it came with, and turns a press
 * into a save.
 */
import {
  useCompleteChecklistItem,
  usePregnancyChecklist,
  useUncompleteChecklistItem,
  type ChecklistItemStatus,
} from '@ambrel/api-client';
import { useRouter } from 'expo-router';

import { useSaveEach } from '@/ui';

const ITEMS_SHOWN = 4;

export function usePregnancyChecklistCard() {
  const router = useRouter();
  const { data: checklist, isLoading } = usePregnancyChecklist();
  const complete = useCompleteChecklistItem();
  const uncomplete = useUncompleteChecklistItem();
  const saveEach = useSaveEach();

  // Four items fill the card and `hasMore` is false; a fifth makes it true.
  const items = checklist?.items ?? [];
  return {
    week: checklist?.week ?? 0,
    items: items.slice(0, ITEMS_SHOWN),
    completedCount: checklist?.completedCount ?? 0,
    totalCount: checklist?.totalCount ?? 0,
    hasMore: items.length > ITEMS_SHOWN,
    // The state that the row showed picks the call, so a ticked task is undone and an open one
    // completed.
    toggleItem: ({ id, completed }: ChecklistItemStatus) =>
      void saveEach(() => (completed ? uncomplete : complete).mutateAsync(id)),
    openChecklist: () => router.push('/(app)/pregnancy-checklist'),
    isLoading,
  };
}
