import { untilOpen } from '@/platform/shut';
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
 * open once she is signed in. All others are addresses of screens. One that brings her back to the app waits for its lock.
 */
export function redirectSystemPath({ path, initial }: SystemLink): string | Promise<string | null> {
  if (initial) return follow(path) ? '/' : path;
  return untilOpen().then(() => (follow(path) ? null : path));
}

function follow(path: string): boolean {
  if (!isDeepLink(path)) return false;
  if (isAreaOpen) void navigateToDeepLink(path);
  else waitingLink = path;
  return true;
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
