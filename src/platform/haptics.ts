import * as Haptics from 'expo-haptics';

/** Starts a feedback and forgets it: a phone that can't tap back is no reason to fail. */
const feedback = (start: () => Promise<void>) => () => {
  start().catch(() => {});
};

export const haptics = {
  light: feedback(() => Haptics.impactAsync(Haptics.ImpactFeedbackStyle.Light)),
  medium: feedback(() => Haptics.impactAsync(Haptics.ImpactFeedbackStyle.Medium)),
  success: feedback(() => Haptics.notificationAsync(Haptics.NotificationFeedbackType.Success)),
  warning: feedback(() => Haptics.notificationAsync(Haptics.NotificationFeedbackType.Warning)),
  error: feedback(() => Haptics.notificationAsync(Haptics.NotificationFeedbackType.Error)),
  selection: feedback(() => Haptics.selectionAsync()),
};
