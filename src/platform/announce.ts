import { AccessibilityInfo } from 'react-native';

import { currentAppState } from './appState';

/** Says something to whoever listens to the screen, as it happens. Never over another app, or from a pocket. */
export function announce(text: string): void {
  if (currentAppState() === 'active') AccessibilityInfo.announceForAccessibility(text);
}
