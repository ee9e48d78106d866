import { requireOptionalNativeModule } from 'expo';

interface AppSwitcher {
  setHidden: (isHidden: boolean) => Promise<void>;
}

const appSwitcher = requireOptionalNativeModule<AppSwitcher>('AppSwitcher'); // lies in modules/; a browser has none

/** Whether the phone leaves out the app's last picture among the open apps. */
export const hideInAppSwitcher = (isHidden: boolean): void =>
  void appSwitcher?.setHidden(isHidden).catch(() => {});
