import { isDeepLink, navigateToDeepLink } from './deepLinks';

let isAreaOpen = false;
let waitingLink: string | null = null;

interface SystemLink {
  path: string;
  /** It has started the app. */
  initial: boolean;
}

/**
 * Links from outside mean what they mean in a notification, which is not the path that the router would read in them. They
 * open once she is signed in. All others are addresses of screens.
 */
export function redirectSystemPath({ path, initial }: SystemLink): string | null {
  if (!isDeepLink(path)) return path;
  if (isAreaOpen) void navigateToDeepLink(path);
  else waitingLink = path;
  return initial ? '/' : null;
}

/** Opens links as long as the signed-in area is there, the one that had to wait for it first. Returns what ends it. */
export function openIncomingLinks(): () => void {
  isAreaOpen = true;
  if (waitingLink) void navigateToDeepLink(waitingLink);
  waitingLink = null;
  return () => {
    isAreaOpen = false;
  };
}
