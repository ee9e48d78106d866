import { pushOfTask, showNotification } from '@/platform/notifications';
import { authStorage } from '@/session';
import { textOf } from './textOf';

/** Shows a push that is for us to show: the phone itself puts no buttons under one while the app is closed. */
export async function showPushOfTask(payload: unknown): Promise<void> {
  const push = pushOfTask(payload);
  const title = textOf(push?.data.title);
  if (!push || !title) return;

  // She may have signed out where the service could not be told.
  const { token, readFailed } = await authStorage.getRefreshToken();
  if (!token && !readFailed) return;

  const { body, category, ...data } = push.data;
  await showNotification(push.id, {
    title,
    body: textOf(body) ?? null,
    category: textOf(category) ?? null,
    data,
  });
}
