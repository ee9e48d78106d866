import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { logDraft, type DraftOwner } from './logDraft';
import type { LogFormStore } from './logFormStore';

const QUIET_MS = 1000;
const BANNER_MS = 3000;

interface LogFormDraft extends DraftOwner {
  store: LogFormStore;
  /** The service has a log of this day, which is worth more than a draft. */
  hasStoredLog: boolean;
}

/** Keeps what she changes on the phone until it is saved, and brings it back when she opens the day again. */
export function useLogFormDraft({ userId, date, store, hasStoredLog }: LogFormDraft) {
  const [draftRestored, setDraftRestored] = useState(false);
  const waiting = useRef<ReturnType<typeof setTimeout>>(undefined);

  const restore = useEffectEvent(() => {
    if (hasStoredLog) return;
    void logDraft.load({ userId, date }).then((draft) => {
      if (draft && store.offer(draft)) setDraftRestored(true);
    });
  });

  useEffect(() => {
    restore();

    const write = () => {
      waiting.current = undefined;
      void logDraft.save({ userId, date }, store.getState().form);
    };
    const unsubscribe = store.subscribe((now, before) => {
      if (now.changes <= before.changes) return; // not of her making
      clearTimeout(waiting.current);
      waiting.current = setTimeout(write, QUIET_MS);
    });
    return () => {
      unsubscribe();
      clearTimeout(waiting.current);
      if (waiting.current !== undefined) write(); // her last tap before she left counts too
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
