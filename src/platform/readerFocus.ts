import { AccessibilityInfo, type HostInstance } from 'react-native';

const MOUNTED_MS = 100; // what has just been rendered isn't on the screen yet, and can't be found

/** Lets a screen reader go on at this place, which has to be `accessible`. Call the answer to take it back. */
export function moveReaderTo(place: HostInstance): () => void {
  const timer = setTimeout(() => AccessibilityInfo.sendAccessibilityEvent(place, 'focus'), MOUNTED_MS);
  return () => clearTimeout(timer);
}
