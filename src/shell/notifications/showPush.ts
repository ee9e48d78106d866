import { formatDate } from '@ambrel/domain';

import { pushOfTask, showNotification } from '@/platform/notifications';
import { hasSession } from './hasSession';
import { textOf } from './textOf';

/** Shows a push that is for us to show: the phone itself puts no buttons under one while the app is closed. */
export async function showPushOfTask(payload: unknown): Promise<void> {
  const push = pushOfTask(payload);
  const title = textOf(push?.data.title);
  if (!push || !title) return;

  if (!(await hasSession())) return; // she may have signed out where the service could not be told

  const { body, category, ...data } = push.data;
  await showNotification(push.id, {
    title,
    body: textOf(body) ?? null,
    category: textOf(category) ?? null,
    data: { ...data, day: formatDate(new Date()) },
  });
}
