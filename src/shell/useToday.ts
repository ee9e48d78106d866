import { addDays, formatDate } from '@ambrel/domain';
import { useSyncExternalStore } from 'react';

import { onReturnToForeground } from '@/platform/appState';

/** Today by her own calendar. Tabs stay mounted for weeks, so no component may keep a day of its own. */
export const useToday = (): string => useSyncExternalStore(subscribe, currentDay);

const currentDay = () => formatDate(new Date());

const listeners = new Set<() => void>();
let stop: (() => void) | null = null;

function subscribe(listener: () => void): () => void {
  listeners.add(listener);
  stop ??= watchForMidnight();
  return () => {
    listeners.delete(listener);
    if (listeners.size > 0) return;
    stop?.();
    stop = null;
  };
}

/** Tells everyone at midnight, and when she comes back to an app that has slept through it. */
function watchForMidnight(): () => void {
  let timer: ReturnType<typeof setTimeout>;
  const notify = () => {
    clearTimeout(timer);
    timer = setTimeout(notify, untilMidnight());
    for (const listener of listeners) listener();
  };
  timer = setTimeout(notify, untilMidnight());
  const unsubscribe = onReturnToForeground(notify);
  return () => {
    clearTimeout(timer);
    unsubscribe();
  };
}

function untilMidnight(): number {
  const now = new Date();
  const tomorrow = addDays(now, 1).setHours(0, 0, 0, 0);
  return tomorrow - now.getTime() + 50; // a timer may ring a little early
}
