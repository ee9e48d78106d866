import { randomUUID } from 'node:crypto';

import type { InboxNotification } from '@ambrel/api-client';

import type { Service } from '../types';
import { table } from '../store';

export const inbox = table<InboxNotification>('notifications');

type News = Pick<InboxNotification, 'type' | 'title'> & Partial<InboxNotification>;

/** Takes back what speaks of a pregnancy that is no more. */
export function withdrawPregnancyNews(service: Service, owner: string): void {
  const items = service.store.rows(inbox, owner);
  for (const { id, params } of items.list()) if (params?.deepLink === 'ambrel://pregnancy') items.remove(id);
}

/** Puts a notification into someone's inbox. */
export function notify(service: Service, owner: string, news: News): InboxNotification {
  const id = randomUUID();
  return service.store.rows(inbox, owner).put(id, {
    id,
    body: null,
    params: null,
    createdAt: service.now().toISOString(),
    readAt: null,
    dismissedAt: null,
    ...news,
  });
}
