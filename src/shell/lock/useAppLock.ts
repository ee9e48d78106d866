import { useEffect, useState } from 'react';

import { biometricService } from '@/session';
import { readAppLockFlag, storeAppLockFlag, useAppLockFlag } from './appLockFlag';

/** The app lock's switch in the settings. To turn it either way she has to pass the question that it asks. */
export function useAppLock() {
  const [isAvailable, setIsAvailable] = useState(false);
  const [isLoading, setIsLoading] = useState(true);
  const isEnabled = useAppLockFlag(({ isOn }) => isOn === true);

  useEffect(() => {
    Promise.all([biometricService.isAvailable(), readAppLockFlag()]).then(
      ([available, isOn]) => {
        setIsAvailable(available);
        setIsLoading(isOn === null); // a phone that can't tell is offered no switch
      },
      () => {},
    );
  }, []);

  const toggle = async () => {
    const isWanted = !isEnabled;
    if (!(await biometricService.authenticate(isWanted ? 'Enable App Lock' : 'Disable App Lock'))) return;
    await storeAppLockFlag(isWanted).catch(() => {}); // not stored, so the switch stays as it was
  };

  return { isAvailable, isEnabled, isLoading, toggle };
}
