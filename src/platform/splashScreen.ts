import * as SplashScreen from 'expo-splash-screen';

/** The picture that covers the app while it starts. Whether it can be held or hidden never stops anything else. */
export const splashScreen = {
  keep: (): void => void SplashScreen.preventAutoHideAsync().catch(() => {}),
  hide: (): void => void SplashScreen.hideAsync().catch(() => {}),
};
