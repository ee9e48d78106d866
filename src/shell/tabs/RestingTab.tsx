import { PauseReading } from '@ambrel/api-client';
import { useNavigationState } from 'expo-router/react-navigation';
import { useEffect, useState, type ReactNode } from 'react';

import { onAppStateChange } from '@/platform/appState';

/** A tab that isn't shown when she leaves the app rests until she goes there: what she comes back to is fetched first. */
export function RestingTab({ routeKey, children }: { routeKey: string; children: ReactNode }) {
  const isShown = useNavigationState(({ routes, index }) => routes[index]?.key === routeKey);
  const [isResting, setIsResting] = useState(false);
  if (isShown && isResting) setIsResting(false);

  useEffect(
    () => onAppStateChange((state) => !isShown && state !== 'active' && setIsResting(true)),
    [isShown],
  );
  return <PauseReading value={isResting}>{children}</PauseReading>;
}
