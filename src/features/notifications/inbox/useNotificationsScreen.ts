import {
  couldNotLoad,
  useDismissNotification,
  useMarkAllNotificationsRead,
  useMarkNotificationRead,
  useNotifications,
  usePreferences,
  useUnreadCount,
  useUpdatePreferences,
  type InboxNotification,
} from '@ambrel/api-client';
import type { NotificationType } from '@ambrel/domain';
import { useRouter } from 'expo-router';
import { useEffect } from 'react';

import { useI18nContext } from '@/i18n';
import { useConfirm, useSave, useSaveEach } from '@/ui';
import { isMutedOn, listWith } from '../mutes';
import { plainTypeName } from '../typeLabels';

const MAX_SHOWN = 50;

export function useNotificationsScreen() {
  const { t } = useI18nContext();
  const asked = useNotifications({ limit: MAX_SHOWN });
  const { refetch } = asked;
  const { data: unreadCount } = useUnreadCount();
  useEffect(() => void refetch({ cancelRefetch: false }), [refetch, unreadCount]);

  const { mutate: markRead } = useMarkNotificationRead(); // by the way: it isn't what she came for
  const { mutateAsync: dismiss } = useDismissNotification();
  const { mutateAsync: markAllRead } = useMarkAllNotificationsRead();
  const saveEach = useSaveEach();
  const { save, isSaving: isMarkingAll } = useSave();
  const showMenu = useTypeMenu();

  const items = asked.data?.items.filter(({ dismissedAt }) => !dismissedAt) ?? [];
  return {
    items,
    hasUnread: items.some(({ readAt }) => !readAt),
    isLoading: asked.isLoading,
    hasFailed: couldNotLoad(asked),
    refetch: () => void refetch(),
    markRead: (id: string) => markRead(id),
    dismiss: (id: string) => saveEach(() => dismiss(id)),
    markAllRead: () => save(() => markAllRead(), { failure: t('alert.notificationsReadError') }),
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
  const saveEach = useSaveEach();
  const { data: preferences } = usePreferences();
  const { mutateAsync: update } = useUpdatePreferences();

  return async (type: NotificationType) => {
    if (isMutedOn(preferences, 'mutedPushTypes', type)) return;
    await saveEach(
      () => update(({ mutedPushTypes }) => ({ mutedPushTypes: listWith(mutedPushTypes, type, true) })),
      { failure: t('alert.preferencesError') },
    );
  };
}
