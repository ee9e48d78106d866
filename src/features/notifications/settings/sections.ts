import {
  featureOwningNotification,
  isFeatureEnabled,
  NotificationType,
  type FeatureKey,
  type TextKey,
} from '@ambrel/domain';

export interface NotificationSettingsSection {
  title: TextKey;
  types: readonly NotificationType[];
}

/** What she can mute. Warnings about her account and new articles are not among it. */
export const NOTIFICATION_SETTINGS_SECTIONS: readonly NotificationSettingsSection[] = [
  {
    title: 'notifications.settings.cycleHealth',
    types: [
      NotificationType.PERIOD_REMINDER,
      NotificationType.FERTILE_WINDOW,
      NotificationType.OVULATION_DAY,
      NotificationType.LOG_REMINDER,
      NotificationType.PMS_APPROACHING,
      NotificationType.PERIOD_CHECK,
      NotificationType.CYCLE_SUMMARY,
    ],
  },
  {
    title: 'notifications.settings.medications',
    types: [NotificationType.CONTRACEPTION_REMINDER, NotificationType.MEDICATION_REMINDER],
  },
  {
    title: 'notifications.settings.social',
    types: [NotificationType.PARTNER_INVITE, NotificationType.PARTNER_UPDATE],
  },
  {
    title: 'notifications.settings.other',
    types: [
      NotificationType.HEALTH_INSIGHT,
      NotificationType.STRESS_CHECK,
      NotificationType.STREAK_MILESTONE,
      NotificationType.AI_READY,
      NotificationType.SYSTEM,
    ],
  },
];

/** Without the types of the features that she has switched off. */
export function shownSections(disabledFeatures?: readonly FeatureKey[]): NotificationSettingsSection[] {
  const isShown = (type: NotificationType) => {
    const key = featureOwningNotification(type);
    return !key || isFeatureEnabled({ key, disabledFeatures });
  };
  return NOTIFICATION_SETTINGS_SECTIONS.map(({ title, types }) => ({
    title,
    types: types.filter(isShown),
  })).filter(({ types }) => types.length > 0);
}
