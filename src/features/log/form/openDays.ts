import type { DailyLog } from '@ambrel/api-client';
import type { TestPhotoType } from '@ambrel/domain';

import { onAppStateChange } from '@/platform/appState';
import { takeLostPicture } from '@/platform/lostPicture';
import { useAuthStore } from '@/session';
import { logDraft, type DayOwner } from './logDraft';
import { createLogFormStore, isWorthKeeping, type LogFormStore } from './logFormStore';

const DEBOUNCE_MS = 1000;

interface OpenDay {
  store: LogFormStore;
  /** How many forms show it. */
  forms: number;
  end: () => void;
}

/**
 * The days that she is writing into: one store for each, whatever number of forms show it. A day ends with its last form
 * unless something in it is unsaved, and with her session in any case.
 */
const openDays = new Map<string, OpenDay>();
const keyOf = ({ userId, date }: DayOwner) => `${userId} ${date}`;

useAuthStore.subscribe(({ userId }, before) => {
  if (userId !== before.userId) openDays.forEach((day) => day.end());
});

export function openDay(owner: DayOwner, log: DailyLog | null): LogFormStore {
  const day = openDays.get(keyOf(owner));
  if (day) return day.store;
  const store = createLogFormStore(owner.date, log);
  void restore(owner, store);
  return keep(owner, store).store;
}

/** A form shows the day, until it calls what this answers. */
export function showDay(owner: DayOwner, store: LogFormStore): () => void {
  const day = openDays.get(keyOf(owner)) ?? keep(owner, store); // it had ended if the form was only out of sight
  const isLeftBehind = day.forms === 0 && !store.getState().sending && isWorthKeeping(store.getState());
  store.setState({ isRestored: isLeftBehind, savedChanges: null }); // what an earlier form has saved is no news
  day.forms += 1;
  return () => {
    day.forms -= 1;
    if (day.forms === 0 && !isWorthKeeping(store.getState())) day.end();
  };
}

/** Whether a form shows something of the day that isn't saved. */
export const isBeingWritten = (date: string): boolean =>
  [...openDays.values()].some(
    ({ store, forms }) => forms > 0 && store.date === date && isWorthKeeping(store.getState()),
  );

/** The record of the day is gone, and what she had changed about it goes too. */
export function forgetDay(owner: DayOwner): void {
  const day = openDays.get(keyOf(owner));
  day?.store.reset(null);
  day?.end();
}

/** Where a picture of one of the day's tests belongs. */
export const logScreenOf = (date: string) => `/(app)/log?date=${date}` as const;

/** Brings back what she had not saved before the app was closed. */
async function restore(owner: DayOwner, store: LogFormStore): Promise<void> {
  const draft = await logDraft.load(owner);
  if (draft) store.restore(draft);
  const lost = takeLostPicture(logScreenOf(owner.date));
  if (lost) store.fields.setTestPicture({ testType: lost.purpose as TestPhotoType, uri: lost.picture.uri });
}

/** Holds the day, and on the phone a draft of it for as long as something is unsaved. */
function keep(owner: DayOwner, store: LogFormStore): OpenDay {
  let waiting: ReturnType<typeof setTimeout> | undefined;
  const stopWaiting = () => {
    clearTimeout(waiting);
    waiting = undefined;
  };
  const writeNow = () => {
    if (waiting === undefined) return;
    stopWaiting();
    void logDraft.save(owner, store.getState());
  };

  const unsubscribe = store.subscribe((now, before) => {
    if (now.form === before.form && now.stored === before.stored) return;
    stopWaiting();
    if (isWorthKeeping(now)) {
      waiting = setTimeout(writeNow, DEBOUNCE_MS);
    } else if (isWorthKeeping(before)) {
      void logDraft.clear(owner);
      if (day.forms === 0) day.end(); // a save that she didn't wait for
    }
  });
  // Her last tap before she leaves counts too. Android stops the clock of an app in the background, and may end it.
  const stopListening = onAppStateChange((state) => state !== 'active' && writeNow());

  const day: OpenDay = {
    store,
    forms: 0,
    end() {
      writeNow();
      unsubscribe();
      stopListening();
      openDays.delete(keyOf(owner));
    },
  };
  openDays.set(keyOf(owner), day);
  return day;
}
