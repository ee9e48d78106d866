import { PauseReading } from '@ambrel/api-client';
import { useNavigationState } from 'expo-router/react-navigation';
import { useState, useSyncExternalStore, type ReactNode } from 'react';

import { currentAppState, onAppStateChange } from '@/platform/appState';

/** A tab that isn't shown when she leaves the app rests until she goes there: what she comes back to is fetched first. */
export function RestingTab({ routeKey, children }: { routeKey: string; children: ReactNode }) {
  const isShown = useNavigationState(({ routes, index }) => routes[index]?.key === routeKey);
  const isAway = useSyncExternalStore(onAppStateChange, () => currentAppState() !== 'active');
  const [isResting, setIsResting] = useState(false);
  const mustRest = !isShown && (isAway || isResting);
  if (mustRest !== isResting) setIsResting(mustRest);
  return <PauseReading value={mustRest}>{children}</PauseReading>;
}
