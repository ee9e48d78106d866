import { useSyncExternalStore } from 'react';

/** The present time in milliseconds, to the full second. It renders its component every second while it is ticking. */
export const useSecond = (isTicking: boolean): number =>
  useSyncExternalStore(isTicking ? subscribe : stand, currentSecond);

const currentSecond = () => Math.floor(Date.now() / 1000) * 1000;

function subscribe(listener: () => void): () => void {
  const timer = setInterval(listener, 250); // only a new second renders anything, and none is left out
  return () => clearInterval(timer);
}

const stand = () => () => {};
