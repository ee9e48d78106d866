import { useEffect, useState } from 'react';

import { authStorage, biometricService } from '@/session';

/** The app lock's switch in the settings. To turn it either way she has to pass the question that it asks. */
export function useAppLock() {
  const [isAvailable, setIsAvailable] = useState(false);
  const [isEnabled, setIsEnabled] = useState(false);
  const [isLoading, setIsLoading] = useState(true);

  useEffect(() => {
    Promise.all([biometricService.isAvailable(), authStorage.isAppLockEnabled()]).then(
      ([available, enabled]) => {
        setIsAvailable(available);
        setIsEnabled(enabled);
        setIsLoading(false);
      },
      () => {}, // a phone that can't tell is offered no switch
    );
  }, []);

  const toggle = async () => {
    const isWanted = !isEnabled;
    if (!(await biometricService.authenticate(isWanted ? 'Enable App Lock' : 'Disable App Lock'))) return;
    try {
      await authStorage.setAppLockEnabled(isWanted);
      setIsEnabled(isWanted);
    } catch {
      // not stored, so the switch stays as it was
    }
  };

  return { isAvailable, isEnabled, isLoading, toggle };
}
