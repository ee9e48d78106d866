import type { NotificationType } from '@ambrel/domain';
import { useMutation, useQuery, useQueryClient } from '@tanstack/react-query';

import { apiClient } from '../client';
import { path } from '../path';
import { StaleTimes } from '../queryCache';
import { read } from '../read';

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

export interface NotificationsQuestion {
  limit?: number;
  /** The last item of the page before. */
  cursor?: string;
  unreadOnly?: boolean;
}

const INBOX_KEY = ['notifications'] as const;

export const useNotifications = (question: NotificationsQuestion) =>
  useQuery({
    queryKey: [...INBOX_KEY, question],
    queryFn: () => read<NotificationPage>('/notifications', question),
  });

/** Asked for again and again while a badge shows it. */
export const useUnreadCount = () =>
  useQuery({
    queryKey: [...INBOX_KEY, 'unread-count'],
    queryFn: async () => (await read<{ count: number }>('/notifications/unread-count')).count,
    staleTime: StaleTimes.REALTIME,
    refetchInterval: StaleTimes.REALTIME,
  });

export const useMarkNotificationRead = () => useInboxChange((id: string) => path`/notifications/${id}/read`);
export const useMarkAllNotificationsRead = () => useInboxChange(() => '/notifications/read-all');
export const useDismissNotification = () =>
  useInboxChange((id: string) => path`/notifications/${id}/dismiss`);

/** The lists and the unread count change together. */
function useInboxChange<Target = void>(urlOf: (target: Target) => string) {
  const cache = useQueryClient();
  return useMutation({
    mutationFn: async (target: Target) => void (await apiClient.post(urlOf(target))),
    onSuccess: () => void cache.invalidateQueries({ queryKey: INBOX_KEY }),
  });
}
