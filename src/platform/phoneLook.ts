import { requireOptionalNativeModule } from 'expo';
import { Appearance } from 'react-native';

interface NavigationStrip {
  setDark: (isDark: boolean) => Promise<void>;
}

const strip = requireOptionalNativeModule<NavigationStrip>('NavigationStrip'); // lies in modules/

type Scheme = 'light' | 'dark';

/**
 * In which colours the phone draws its own parts of the app: pickers, dialogs, the strip behind its buttons. Unspecified, they
 * are those of the phone, and `useColorScheme` tells them again. The strip has to be told which they are.
 */
export function setPhoneLook(scheme: Scheme | 'unspecified', shown: Scheme): void {
  Appearance.setColorScheme(scheme);
  strip?.setDark(shown === 'dark').catch(() => {});
}
