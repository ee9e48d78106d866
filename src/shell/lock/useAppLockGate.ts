import { useEffect, useState } from 'react';

import { onAppStateChange } from '@/platform/appState';
import { watchOtherApp } from '@/platform/otherApp';
import { authStorage, biometricService, withTimeoutFallback } from '@/session';

const FLAG_LIMIT_MS = 3000;

/** Locked at the start and after every return to the app, for who has switched the lock on. */
export function useAppLockGate() {
  const [locked, setLocked] = useState(true);
  const [isStarting, setIsStarting] = useState(true); // whether the lock is on is not known yet

  const unlock = async () => {
    if (await biometricService.authenticate('Unlock Ambrel')) setLocked(false);
  };

  useEffect(() => {
    const lock = () => {
      setLocked(true);
      void unlock();
    };
    void isLockWanted().then((isWanted) => {
      setIsStarting(false);
      if (isWanted) lock();
      else setLocked(false);
    });
    return onUncheckedReturn(async ({ mayAsk }) => {
      if (!(await isLockWanted())) return;
      if (mayAsk) lock();
      else setLocked(true);
    });
  }, []);

  return { locked, isStarting, unlock };
}

/** A phone that doesn't say whether the lock is on must not keep her out for good. */
const isLockWanted = () =>
  withTimeoutFallback({ promise: authStorage.isAppLockEnabled(), ms: FLAG_LIMIT_MS, fallback: false });

/**
 * Calls the listener when the app comes back and nobody has passed the biometric question since it left. The question
 * can be what sent the app away. Passed, it needs no other; refused, it is asked once more, and then it is for her to
 * press the button. Who only went to take a picture finds the form as she left it.
 */
function onUncheckedReturn(listener: (back: { mayAsk: boolean }) => void): () => void {
  let leaving: { timesPassed: number; isAsking: boolean; wasInOtherApp: () => boolean } | null = null;
  let isRepeated = false;

  return onAppStateChange(async (state) => {
    if (state !== 'active') {
      leaving ??= {
        timesPassed: biometricService.timesPassed(),
        isAsking: biometricService.openQuestion() !== null,
        wasInOtherApp: watchOtherApp(),
      };
      return;
    }
    if (!leaving) return;
    const { timesPassed, isAsking, wasInOtherApp } = leaving;
    leaving = null;
    if (wasInOtherApp()) return;

    await biometricService.openQuestion();
    if (biometricService.timesPassed() > timesPassed) return;

    const mayAsk = !(isAsking && isRepeated);
    isRepeated = isAsking && mayAsk;
    listener({ mayAsk });
  });
}
