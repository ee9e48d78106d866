import { create } from 'zustand';

interface Shut {
  /** Until she has passed. */
  isLocked: boolean;
  /** As long as she is away, with the lock on: what she left must not flash up before the lock does. */
  isAway: boolean;
}

/**
 * The app lock shuts the app. Its screens stay as she left them, but until it opens nothing of them is seen, pressed or
 * heard. What stands above the screens, or makes a sound, asks here.
 */
export const useShut = create<Shut>(() => ({ isLocked: false, isAway: false }));

const isEither = ({ isLocked, isAway }: Shut) => isLocked || isAway;

export const useIsShut = (): boolean => useShut(isEither);
export const isShut = (): boolean => isEither(useShut.getState());

/** Calls the listener when the app is shut, and when it opens again. Returns what ends it. */
export const onShutChange = (listener: () => void): (() => void) =>
  useShut.subscribe((now, before) => {
    if (isEither(now) !== isEither(before)) listener();
  });

/** Settles at once while the app is open, and else as soon as it is. */
export function untilOpen(): Promise<void> {
  if (!isShut()) return Promise.resolve();

  return new Promise((resolve) => {
    const stop = onShutChange(() => {
      stop();
      resolve();
    });
  });
}
