import { reloadAppAsync } from 'expo';
import { I18nManager } from 'react-native';

export const layoutDirection = {
  /** The direction of this run. A change shows from the next start on. */
  isRTL: (): boolean => I18nManager.isRTL,

  /** Chooses the direction of the next start. */
  force(isRTL: boolean): void {
    I18nManager.allowRTL(isRTL);
    I18nManager.forceRTL(isRTL);
  },

  allowRTL: (): void => I18nManager.allowRTL(true),
  reloadApp: (reason: string): Promise<void> => reloadAppAsync(reason),
};
