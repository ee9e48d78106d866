/*
 * Puts notifications into the inbox of an account and takes those about an ended pregnancy out
 * again. Rows are kept per reader, so news of one pregnancy can lie in the owner's inbox and in
 * those of her partners.
 */
import { randomUUID } from 'node:crypto';

import type { InboxNotification } from '@ambrel/api-client';
import { NotificationType } from '@ambrel/domain';

import { standingSides } from '../partners/partnerships';
import type { Service } from '../types';
import { table } from '../store';

export const inbox = table<InboxNotification>('notifications');

type News = Pick<InboxNotification, 'type' | 'title'> & Partial<InboxNotification>;

/** Takes back what speaks of a pregnancy that is no more, to her and to her partners. */
export function withdrawPregnancyNews(service: Service, owner: string): void {
  const withdraw = (reader: string, isOfPartner: boolean) => {
    const items = service.store.rows(inbox, reader);
    for (const { id, type, params } of items.list()) {
      // A partner loses only partner updates and the owner only the rest, so a partner who is
      // pregnant herself keeps the news of her own pregnancy.
      const isMeant = (type === NotificationType.PARTNER_UPDATE) === isOfPartner;
      if (isMeant && params?.deepLink === 'ambrel://pregnancy') items.remove(id);
    }
  };
  withdraw(owner, false);
  for (const { partnerId } of standingSides(service, owner)) withdraw(partnerId, true);
}

/** Puts a notification into someone's inbox. */
export function notify(service: Service, owner: string, news: News): InboxNotification {
  const id = randomUUID();
  // The nulls are defaults: `news` is spread last, so a `body` or `params` from the caller
  // replaces them.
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
