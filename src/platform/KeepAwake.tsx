import { useKeepAwake } from 'expo-keep-awake';

import { useIsShut } from './shut';

/** While this is shown the screen doesn't go dark by itself, and neither her recording nor her counting ends with it. */
export const KeepAwake = () => (useIsShut() ? null : <Awake />);

function Awake() {
  useKeepAwake(undefined, { suppressDeactivateWarnings: true }); // there may be no screen left to release
  return null;
}
