import { AccessibilityInfo } from 'react-native';

import { currentAppState } from './appState';
import { untilOpen } from './shut';

/**
 * Says something to whoever listens to the screen, as it happens, or once she has unlocked the app. Never over another app, or
 * from a pocket.
 */
export function announce(text: string): void {
  if (currentAppState() !== 'active') return;
  void untilOpen().then(() => AccessibilityInfo.announceForAccessibility(text));
}
