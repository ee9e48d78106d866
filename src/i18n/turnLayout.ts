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

/**
 * Brings the layout into a direction, which takes a new start of the app. Two reasons at once, such as the device's
 * language and the account's, reload it only once.
 */
export async function turnLayout({ isRTL, reason, canReload = true }: LayoutTurn): Promise<void> {
  if (isRTL === (pendingIsRTL ?? layoutDirection.isRTL())) return;
  pendingIsRTL = isRTL;

  layoutDirection.force(isRTL);
  const isTakenBack = isRTL === layoutDirection.isRTL(); // before the app could start anew
  if (!canReload || isTakenBack) return;
  splashScreen.keep();
  await layoutDirection.reloadApp(reason).catch(splashScreen.hide);
}
