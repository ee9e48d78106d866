import { useUnreadCount } from '@ambrel/api-client';
import { useEffect } from 'react';

import { setBadgeCount } from '@/platform/notifications';

/** Keeps the number on the app's icon equal to her unread notifications. */
export function useNotificationBadge(): void {
  const { data: count } = useUnreadCount();

  useEffect(() => {
    if (count !== undefined) setBadgeCount(count).catch(() => {});
  }, [count]);
}
