import { AppState, type AppStateStatus } from 'react-native';

export const currentAppState = (): AppStateStatus => AppState.currentState;

/** Calls the listener on every change. Returns what ends it. */
export function onAppStateChange(listener: (state: AppStateStatus) => void): () => void {
  const subscription = AppState.addEventListener('change', listener);
  return () => subscription.remove();
}

/** Settles at once while the app is in front, and else as soon as it is. */
export function untilInFront(): Promise<void> {
  if (currentAppState() === 'active') return Promise.resolve();

  return new Promise((resolve) => {
    const stop = onAppStateChange((state) => {
      if (state !== 'active') return;
      stop();
      resolve();
    });
  });
}

/** Calls the listener each time the app comes back to the foreground. Returns what ends it. */
export function onReturnToForeground(listener: () => void): () => void {
  let previous = currentAppState();
  return onAppStateChange((state) => {
    const wasAway = previous === 'inactive' || previous === 'background';
    previous = state;
    if (wasAway && state === 'active') listener();
  });
}
