import {
  useDismissNotification,
  useMarkAllNotificationsRead,
  useMarkNotificationRead,
  useNotifications,
  usePreferences,
  useUpdatePreferences,
  type InboxNotification,
} from '@ambrel/api-client';
import type { NotificationType } from '@ambrel/domain';
import { useRouter } from 'expo-router';

import { useI18nContext } from '@/i18n';
import { useConfirm, useSnackbar } from '@/ui';
import { isMutedOn, listWith } from '../mutes';
import { plainTypeName } from '../typeLabels';

const MAX_SHOWN = 50;

export function useNotificationsScreen() {
  const { data, isLoading, isError, refetch } = useNotifications({ limit: MAX_SHOWN });
  const { mutate: markRead } = useMarkNotificationRead();
  const { mutate: dismiss } = useDismissNotification();
  const { mutate: markAllRead, isPending: isMarkingAll } = useMarkAllNotificationsRead();
  const showMenu = useTypeMenu();

  const items = data?.items.filter(({ dismissedAt }) => !dismissedAt) ?? [];
  return {
    items,
    hasUnread: items.some(({ readAt }) => !readAt),
    isLoading,
    hasFailed: isError && !data,
    refetch: () => void refetch(),
    markRead: (id: string) => markRead(id),
    dismiss: (id: string) => dismiss(id),
    markAllRead: () => markAllRead(),
    isMarkingAll,
    showMenu,
  };
}

/** Offers to mute the type of a notification, for pushes only. */
function useTypeMenu() {
  const { t } = useI18nContext();
  const router = useRouter();
  const confirm = useConfirm();
  const mute = useMutePushes();

  return ({ type }: InboxNotification) => {
    const name = plainTypeName(type);
    confirm({
      title: name,
      actions: [
        {
          label: t('notifications.actions.muteType', { type: name.toLowerCase() }),
          onPress: () => mute(type),
        },
        {
          label: t('notifications.actions.settings'),
          onPress: () => router.push('/(app)/notification-settings'),
        },
        { label: t('notifications.actions.cancel') },
      ],
    });
  };
}

function useMutePushes() {
  const { t } = useI18nContext();
  const { show } = useSnackbar();
  const { data: preferences, refetch } = usePreferences();
  const { mutateAsync: update } = useUpdatePreferences();

  return async (type: NotificationType) => {
    if (isMutedOn(preferences, 'mutedPushTypes', type)) return;
    try {
      await update(({ mutedPushTypes }) => ({ mutedPushTypes: listWith(mutedPushTypes, type, true) }));
    } catch {
      show({ message: t('alert.preferencesError'), type: 'error' });
      void refetch();
    }
  };
}
