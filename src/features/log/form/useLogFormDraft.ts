import type { TestPhotoType } from '@ambrel/domain';
import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { onAppStateChange } from '@/platform/appState';
import { takeLostPicture } from '@/platform/lostPicture';
import { logDraft, type DraftOwner } from './logDraft';
import { isWorthKeeping, type LogFormStore } from './logFormStore';

const DEBOUNCE_MS = 1000;
const BANNER_MS = 3000;

interface LogFormDraft extends DraftOwner {
  store: LogFormStore;
}

/** Where a picture of one of the day's tests belongs. */
export const logScreenOf = (date: string) => `/(app)/log?date=${date}` as const;

/** Keeps what she changes on the phone until it is saved, and brings it back when she opens the day again. */
export function useLogFormDraft({ userId, date, store }: LogFormDraft) {
  const [draftRestored, setDraftRestored] = useState(false);
  const waiting = useRef<ReturnType<typeof setTimeout>>(undefined);

  const restore = useEffectEvent(() => {
    void logDraft.load({ userId, date }).then((draft) => {
      if (draft && store.restore(draft)) setDraftRestored(true);
      const lost = takeLostPicture(logScreenOf(date));
      if (lost) {
        store.fields.setTestPicture({ testType: lost.purpose as TestPhotoType, uri: lost.picture.uri });
      }
    });
  });

  useEffect(() => {
    restore();

    const write = () => {
      waiting.current = undefined;
      void logDraft.save({ userId, date }, store.getState());
    };
    const unsubscribe = store.subscribe((now) => {
      if (!isWorthKeeping(now)) return;
      clearTimeout(waiting.current);
      waiting.current = setTimeout(write, DEBOUNCE_MS);
    });
    const writeNow = () => {
      clearTimeout(waiting.current);
      if (waiting.current !== undefined) write();
    };
    // Her last tap before she leaves counts too. Android stops the clock of an app in the background, and may end it.
    const stopListening = onAppStateChange((state) => state !== 'active' && writeNow());
    return () => {
      unsubscribe();
      stopListening();
      writeNow();
    };
  }, [store, userId, date]);

  useEffect(() => {
    if (!draftRestored) return;
    const timer = setTimeout(() => setDraftRestored(false), BANNER_MS);
    return () => clearTimeout(timer);
  }, [draftRestored]);

  const clearDraft = async () => {
    clearTimeout(waiting.current);
    waiting.current = undefined;
    await logDraft.clear({ userId, date });
  };

  return { draftRestored, clearDraft };
}
