import { layoutDirection } from '@/platform/layoutDirection';
import { splashScreen } from '@/platform/splashScreen';

interface LayoutTurn {
  isRTL: boolean;
  /** Why, for whoever reads the device's log. */
  reason: string;
  /** Without a reload the new direction waits for the next start. */
  canReload?: boolean;
}

let pendingIsRTL: boolean | null = null;
let isRestarting = false;

/**
 * Brings the layout into a direction, which takes a new start of the app. Two reasons at once, such as the device's
 * language and the account's, reload it only once. True when it starts anew now, so that nothing need be shown before.
 */
export async function turnLayout({ isRTL, reason, canReload = true }: LayoutTurn): Promise<boolean> {
  if (isRTL === (pendingIsRTL ?? layoutDirection.isRTL())) return isRestarting;
  pendingIsRTL = isRTL;

  layoutDirection.force(isRTL);
  const isTakenBack = isRTL === layoutDirection.isRTL(); // before the app could start anew
  if (!canReload || isTakenBack) return false;
  splashScreen.keep();
  isRestarting = true;
  await layoutDirection.reloadApp(reason).catch(() => {
    isRestarting = false;
    splashScreen.hide();
  });
  return isRestarting;
}
