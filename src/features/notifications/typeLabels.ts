import type { NotificationType, TextKey } from '@ambrel/domain';

import type { I18nContextValue } from '@/i18n';

export const NOTIFICATION_TYPE_LABEL_KEYS: Readonly<Record<NotificationType, TextKey>> = {
  PERIOD_REMINDER: 'notifications.settings.periodReminder',
  FERTILE_WINDOW: 'notifications.settings.fertileWindow',
  OVULATION_DAY: 'notifications.settings.ovulationDay',
  CYCLE_SUMMARY: 'notifications.settings.cycleSummary',
  HEALTH_INSIGHT: 'notifications.settings.healthInsight',
  PARTNER_INVITE: 'notifications.settings.partnerInvite',
  PARTNER_UPDATE: 'notifications.settings.partnerUpdate',
  LOG_REMINDER: 'notifications.settings.logReminder',
  ACCOUNT_SECURITY: 'notifications.settings.accountSecurity',
  SYSTEM: 'notifications.settings.system',
  CONTRACEPTION_REMINDER: 'notifications.settings.contraceptionReminder',
  PMS_APPROACHING: 'notifications.settings.pmsApproaching',
  STREAK_MILESTONE: 'notifications.settings.streakMilestone',
  PERIOD_CHECK: 'notifications.settings.periodCheck',
  NEW_ARTICLE: 'notifications.settings.newArticle',
  MEDICATION_REMINDER: 'notifications.settings.medicationReminder',
  STRESS_CHECK: 'notifications.settings.stressCheck',
  AI_READY: 'notifications.settings.aiReady',
};

/** The service may know a type that this version of the app doesn't. */
export const notificationTypeLabel = (type: NotificationType, t: I18nContextValue['t']): string =>
  Object.hasOwn(NOTIFICATION_TYPE_LABEL_KEYS, type)
    ? t(NOTIFICATION_TYPE_LABEL_KEYS[type])
    : plainTypeName(type);

/** "PERIOD REMINDER" */
export const plainTypeName = (type: NotificationType): string => type.replaceAll('_', ' ');
