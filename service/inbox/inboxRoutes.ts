/*
 * Lists, counts and marks the caller's notifications and changes which types she has muted.
 * `shown` is the one view behind the list, the unread count and read-all, so these agree on what
 * she can see. The mute routes write to her preferences, and `shown` reads the muted types from
 * there on the next call.
 */
import type { InboxNotification, UserPreferences } from '@ambrel/api-client';
import { engagementKeepSchema, notificationListQuerySchema, type NotificationType } from '@ambrel/domain';

import { body, own, query, refuse, routes, type Call } from '../http';
import { changePreferences, preferencesOf } from '../settings/preferences';
import { table } from '../store';
import { inbox } from './inbox';

/** Kinds of notification that she was asked about and wants to keep. */
const keptTypes = table<string>('kept-notification-types');

export function inboxRoutes() {
  return routes()
    .get('/notifications', (call) => {
      const { limit, cursor, unreadOnly } = query(call, notificationListQuerySchema);
      const items = shown(call).filter(({ readAt }) => !unreadOnly || readAt === null);
      // The cursor is the id of the last item she already has, so the page begins one after it: a
      // cursor at index 19 gives a start of 20. An id that is not in the list gives -1 + 1 = 0,
      // the top of the list.
      const start = cursor ? items.findIndex(({ id }) => id === cursor) + 1 : 0;
      return call.json({ items: items.slice(start, start + limit) });
    })
    .get('/notifications/unread-count', (call) =>
      call.json({ count: shown(call).filter(({ readAt }) => readAt === null).length }),
    )
    .post('/notifications/read-all', (call) => {
      // Goes through what is shown, so a notification of a muted type stays unread and counts
      // again once the type is unmuted.
      for (const item of shown(call)) change(call, item.id, 'readAt');
      return call.body(null, 204);
    })
    .post('/notifications/mute-push-type', async (call) => {
      const { type } = await body(call, engagementKeepSchema);
      // Only the push is muted: `mutedTypes`, by which `shown` filters, stays as it is, and the
      // notification is still listed. The Set keeps a repeated call from adding the type twice.
      changeMutes(call, ({ mutedPushTypes }) => ({
        mutedPushTypes: [...new Set([...mutedPushTypes, type])],
      }));
      return call.body(null, 204);
    })
    .post('/notifications/unmute-push-type', async (call) => {
      const { type } = await body(call, engagementKeepSchema);
      const without = (muted: NotificationType[]) => muted.filter((other) => other !== type);
      changeMutes(call, ({ mutedPushTypes, mutedTypes }) => ({
        mutedPushTypes: without(mutedPushTypes),
        mutedTypes: without(mutedTypes), // there stands what is muted everywhere
      }));
      return call.body(null, 204);
    })
    .post('/notifications/engagement/keep', async (call) => {
      const { type } = await body(call, engagementKeepSchema);
      own(call, keptTypes).put(type, call.var.service.now().toISOString());
      return call.body(null, 204);
    })
    .post('/notifications/:id/read', (call) => {
      change(call, call.req.param('id'), 'readAt');
      return call.body(null, 204);
    })
    .post('/notifications/:id/dismiss', (call) => {
      change(call, call.req.param('id'), 'dismissedAt');
      return call.body(null, 204);
    });
}

/** The inbox as she sees it, the newest first: without what she dismissed and what she has muted. */
function shown(call: Call): InboxNotification[] {
  const { mutedTypes } = preferencesOf(call.var.service, call.var.account.id);
  return own(call, inbox)
    .list()
    .filter(({ type, dismissedAt }) => !dismissedAt && !mutedTypes.includes(type))
    .sort((a, b) => b.createdAt.localeCompare(a.createdAt));
}

/** The first time counts: reading twice changes nothing. */
function change(call: Call, id: string, mark: 'readAt' | 'dismissedAt'): void {
  const items = own(call, inbox);
  // `refuse` throws, so the item exists from here on. An id from someone else's inbox ends here
  // too, because `own` looks only into the caller's rows.
  const item = items.get(id) ?? refuse(404, 'There is no such notification');
  items.put(id, { ...item, [mark]: item[mark] ?? call.var.service.now().toISOString() });
}

/**
 * Works out the new lists from the preferences as they stand now and passes on only the fields
 * that change.
 */
function changeMutes(
  { var: { service, account } }: Call,
  changeOf: (preferences: UserPreferences) => Partial<UserPreferences>,
) {
  changePreferences(service, account.id, changeOf(preferencesOf(service, account.id)));
}
