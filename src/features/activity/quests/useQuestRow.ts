/*
 * Decides what the row of a quest offers: a quick log for the manual types, and a way to another
 * screen for those that have a route. Both flags turn false once the quest is completed.
 */
import { useLogQuest, type Quest } from '@ambrel/api-client';
import { QuestSource, QuestType } from '@ambrel/domain';
import { useRouter } from 'expo-router';

import { useSave } from '@/ui';
import { MANUAL_QUEST_TYPES, QUEST_ACTION_ROUTES } from './questTypes';

interface QuestRowModel {
  quest: Quest;
  onShowMedications: () => void;
}

export function useQuestRow({ quest: { type, completed }, onShowMedications }: QuestRowModel) {
  const router = useRouter();
  const { save, isSaving } = useSave();
  const { mutateAsync: logQuest } = useLogQuest();

  const isManual = MANUAL_QUEST_TYPES.includes(type);
  const canQuickLog = isManual && !completed;
  const route = QUEST_ACTION_ROUTES[type];

  return {
    isManual,
    canQuickLog,
    // Checks canQuickLog itself, so a call for a completed or an automatic quest sends nothing.
    // Each log adds a value of 1.
    handleQuickLog: () =>
      canQuickLog && save(() => logQuest({ type, value: 1, source: QuestSource.MANUAL }), LOG_MESSAGES),
    isLogging: isSaving,
    hasAction: route !== undefined && !completed,
    // A medication quest does both: the route is pushed first, then the caller is told to show the
    // medications.
    handleAction: () => {
      if (route) router.push(route);
      if (type === QuestType.MEDICATION_INTAKE) onShowMedications();
    },
  };
}

// These have no text in the catalogs.
const LOG_MESSAGES = { success: 'Quest logged', failure: 'Failed to log quest' };
