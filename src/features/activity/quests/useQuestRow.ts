import { useLogQuest, type Quest } from '@ambrel/api-client';
import { QuestSource, QuestType } from '@ambrel/domain';
import { useRouter } from 'expo-router';

import { haptics, useSnackbar } from '@/ui';
import { MANUAL_QUEST_TYPES, QUEST_ACTION_ROUTES } from './questTypes';

interface QuestRowModel {
  quest: Quest;
  onShowMedications: () => void;
}

export function useQuestRow({ quest: { type, completed }, onShowMedications }: QuestRowModel) {
  const router = useRouter();
  const { show } = useSnackbar();
  const { mutate, isPending } = useLogQuest();

  const isManual = MANUAL_QUEST_TYPES.includes(type);
  const canQuickLog = isManual && !completed;
  const route = QUEST_ACTION_ROUTES[type];

  return {
    isManual,
    canQuickLog,
    handleQuickLog: () => {
      if (!canQuickLog) return;
      mutate(
        { type, value: 1, source: QuestSource.MANUAL },
        {
          onSuccess: () => {
            haptics.success();
            show({ message: 'Quest logged', type: 'success' }); // this has no text in the catalogs
          },
          onError: () => show({ message: 'Failed to log quest', type: 'error' }),
        },
      );
    },
    isLogging: isPending,
    hasAction: route !== undefined && !completed,
    handleAction: () => {
      if (route) router.push(route);
      if (type === QuestType.MEDICATION_INTAKE) onShowMedications();
    },
  };
}
