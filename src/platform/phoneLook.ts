import { Appearance } from 'react-native';

/**
 * In which colours the phone draws its own parts of the app: pickers, dialogs, the navigation strip. Unspecified, they are
 * those of the phone, and `useColorScheme` tells them again.
 */
export const setPhoneLook = (scheme: 'light' | 'dark' | 'unspecified'): void =>
  Appearance.setColorScheme(scheme);
