import type { HostInstance } from 'react-native';

/** In the browser a screen reader follows the focus, which a heading takes only when it is told to. */
export function moveReaderTo(place: HostInstance): () => void {
  const element = place as unknown as HTMLElement;
  if (element.tabIndex < 0) element.tabIndex = -1;
  element.focus({ preventScroll: true }); // who sees the screen keeps her place
  return () => {};
}
