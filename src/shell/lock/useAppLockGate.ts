import { useCallback, useEffect, useState } from 'react';
import { Keyboard } from 'react-native';

import { hideInAppSwitcher } from '@/platform/appSwitcher';
import { onAppStateChange } from '@/platform/appState';
import { watchOtherApp } from '@/platform/otherApp';
import { useShut } from '@/platform/shut';
import { biometricService } from '@/session';
import { readAppLockFlag, useAppLockFlag } from './appLockFlag';

/**
 * Locked at the start and after every return to the app, for who has switched the lock on. A phone that doesn't say
 * whether it is on asks for her finger: once too often is better than a stranger in her diary.
 */
export function useAppLockGate() {
  const [isStarting, setIsStarting] = useState(() => useAppLockFlag.getState().isOn === null); // not known yet
  const [hasOpened, setHasOpened] = useState(isOff);
  const isLocked = useShut((state) => state.isLocked);
  const isLockOff = useAppLockFlag(({ isOn }) => isOn === false);

  const openIfAllowed = async (isOn: boolean | null) => {
    setIsStarting(false);
    if (isOn !== false && !(await biometricService.authenticate('Unlock Ambrel'))) return;
    setHasOpened(true); // first: a link that waits for the lock needs the screens
    useShut.setState({ isLocked: false });
  };
  const unlock = useCallback(() => readAppLockFlag().then(openIfAllowed), []);

  useEffect(() => hideInAppSwitcher(!isLockOff), [isLockOff]);

  useEffect(() => {
    if (isLocked) Keyboard.dismiss();
  }, [isLocked]);

  useEffect(() => {
    useShut.setState({ isLocked: !isOff(), isAway: false });
    void unlock();
    return watchAbsence({
      onLeave: () => useShut.setState({ isAway: !isOff() }),
      onReturn({ isStillHer, mayAsk }) {
        if (isStillHer || isOff()) return useShut.setState({ isAway: false });
        useShut.setState({ isAway: false, isLocked: true });
        if (mayAsk) void unlock();
      },
    });
  }, [unlock]);

  return { isStarting, hasOpened, isLocked, unlock };
}

const isOff = () => useAppLockFlag.getState().isOn === false;

interface Absence {
  onLeave: () => void;
  /** `isStillHer`: nobody else can hold the phone. `mayAsk`: the question for her finger may come by itself. */
  onReturn: (back: { isStillHer: boolean; mayAsk: boolean }) => void;
}

/**
 * Tells when the app is left and when it is back. The biometric question can be what sent it away. Passed, it needs no
 * other; refused, it is asked once more, and then it is for her to press the button. Who only went to take a picture
 * finds the form as she left it.
 */
function watchAbsence({ onLeave, onReturn }: Absence): () => void {
  let leaving: { timesPassed: number; isAsking: boolean; wasInOtherApp: () => boolean } | null = null;
  let isRepeated = false;

  return onAppStateChange(async (state) => {
    if (state !== 'active') {
      leaving ??= {
        timesPassed: biometricService.timesPassed(),
        isAsking: biometricService.openQuestion() !== null,
        wasInOtherApp: watchOtherApp(),
      };
      return onLeave();
    }
    if (!leaving) return;
    const { timesPassed, isAsking, wasInOtherApp } = leaving;
    leaving = null;
    if (wasInOtherApp()) return onReturn({ isStillHer: true, mayAsk: false });

    await biometricService.openQuestion();
    if (leaving) return; // she is away again, and the next return decides
    if (biometricService.timesPassed() > timesPassed) return onReturn({ isStillHer: true, mayAsk: false });

    const mayAsk = !(isAsking && isRepeated);
    isRepeated = isAsking && mayAsk;
    onReturn({ isStillHer: false, mayAsk });
  });
}
