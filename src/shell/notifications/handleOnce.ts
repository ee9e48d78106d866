import { plainStore } from '@/platform/plainStore';
import type { NotificationPress } from '@/platform/pushNotificationData';

const REMEMBERED = 20;

/** Of this run. The phone also remembers the last ones, since a press can come back with the next start. */
const handled = new Map<string, Promise<void>>();

/**
 * The phone may deliver a press several times: to the app, to the task beside it, and as the last one of all. Only the
 * first counts, and the others wait for it. One that failed is not handled, so that she can press again.
 */
export function handleOnce(press: NotificationPress, handle: () => Promise<unknown>): Promise<void> {
  const key = [press.notificationId, press.shownAt, press.action ?? 'tap'].join(' ');
  const running = handled.get(key) ?? handleUnlessRemembered(key, handle);
  handled.set(key, running);
  running.catch(() => handled.delete(key));
  return running;
}

async function handleUnlessRemembered(key: string, handle: () => Promise<unknown>): Promise<void> {
  if ((await rememberedKeys()).includes(key)) return;
  await handle();
  const keys = [...(await rememberedKeys()), key].slice(-REMEMBERED);
  await plainStore.set('handled_presses', JSON.stringify(keys)).catch(() => {});
}

async function rememberedKeys(): Promise<string[]> {
  try {
    return JSON.parse((await plainStore.get('handled_presses')) ?? '[]');
  } catch {
    return [];
  }
}
