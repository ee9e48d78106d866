import { AppState, type AppStateStatus } from 'react-native';

export const currentAppState = (): AppStateStatus => AppState.currentState;

/** Calls the listener on every change. Returns what ends it. */
export function onAppStateChange(listener: (state: AppStateStatus) => void): () => void {
  const subscription = AppState.addEventListener('change', listener);
  return () => subscription.remove();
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
