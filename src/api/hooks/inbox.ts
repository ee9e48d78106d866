import { NotificationType } from '@ambrel/domain';
import { useQuery } from '@tanstack/react-query';

import { useChange } from '../changes';
import { apiClient } from '../client';
import { path } from '../path';
import { StaleTimes } from '../queryCache';
import { INBOX_KEY, UNREAD_COUNT_KEY } from '../queryKeys';
import { read } from '../read';
import { anyOf, instant, list, needed, number, optional, or, record, text } from '../records';

export interface InboxNotification {
  id: string;
  type: NotificationType;
  title: string;
  body: string | null;
  /** `deepLink` is the route that a tap opens. */
  params: { deepLink?: string } | null;
  createdAt: string;
  readAt: string | null;
  /** Once set, the item is never shown again. */
  dismissedAt: string | null;
}

export interface NotificationPage {
  items: InboxNotification[];
}

const asPage = record<NotificationPage>({
  items: list(
    record<InboxNotification>({
      id: needed(text),
      type: needed(anyOf(NotificationType)),
      title: or(text, ''),
      body: text,
      params: record<{ deepLink?: string }>({ deepLink: optional(text) }),
      createdAt: or(instant, ''),
      readAt: instant,
      dismissedAt: instant,
    }),
  ),
});

export interface NotificationsQuestion {
  limit?: number;
  /** The last item of the page before. */
  cursor?: string;
  unreadOnly?: boolean;
}

const LISTS_KEY = [...INBOX_KEY, 'list'] as const;

export const useNotifications = (question: NotificationsQuestion) =>
  useQuery({
    queryKey: [...LISTS_KEY, question],
    queryFn: () => read('/notifications', needed(asPage), question),
    staleTime: 0, // a badge may have told her of something new
  });

const asCount = record<{ count: number }>({ count: or(number, 0) });

/** Asked for again and again while a badge shows it. */
export const useUnreadCount = () =>
  useQuery({
    queryKey: UNREAD_COUNT_KEY,
    queryFn: async () => (await read('/notifications/unread-count', needed(asCount))).count,
    staleTime: StaleTimes.REALTIME,
    refetchInterval: StaleTimes.REALTIME,
  });

export const useMarkNotificationRead = () => useInboxChange((id: string) => path`/notifications/${id}/read`);
export const useMarkAllNotificationsRead = () => useInboxChange(() => '/notifications/read-all');
export const useDismissNotification = () =>
  useChange('inbox', async (id: string) => void (await apiClient.post(path`/notifications/${id}/dismiss`)), {
    preview: (cache, id, isWanted) =>
      cache.setQueriesData<NotificationPage>({ queryKey: LISTS_KEY }, (page) => {
        const dismissedAt = isWanted ? new Date().toISOString() : null;
        return (
          page && { items: page.items.map((item) => (item.id === id ? { ...item, dismissedAt } : item)) }
        );
      }),
  });

/** She was asked whether a kind of notification is still welcome, and has answered. */
export const keepNotificationType = async (type: string) =>
  void (await apiClient.post('/notifications/engagement/keep', { type }));

/** Pushes of this kind no longer reach her phone. The inbox still lists them. */
export const mutePushType = async (type: string) =>
  void (await apiClient.post('/notifications/mute-push-type', { type }));

export const useUnmutePushType = () =>
  useChange(
    'preferences',
    async (type: NotificationType) =>
      void (await apiClient.post('/notifications/unmute-push-type', { type })),
  );

const useInboxChange = <Target = void>(urlOf: (target: Target) => string) =>
  useChange('inbox', async (target: Target) => void (await apiClient.post(urlOf(target))));
