import { QuickLogAction, t, type Locale, type TextKey } from '@ambrel/domain';

import { setNotificationButtons } from '@/platform/notifications';

interface Button {
  id: string;
  label: TextKey;
  isDestructive?: boolean;
}

const YES_OR_NO = (yes: TextKey, no: TextKey): Button[] => [
  { id: 'YES', label: yes },
  { id: 'NO', label: no },
];

const TAKEN_OR_LATER: Button[] = [
  { id: 'TAKEN', label: 'push.pillReminder.taken' },
  { id: 'SNOOZE', label: 'push.pillReminder.snooze' },
];

/** The buttons under a notification, by the category that the service gives it. */
export const NOTIFICATION_CATEGORIES: Readonly<Record<string, Button[]>> = {
  period_check: YES_OR_NO('push.periodCheck.yes', 'push.periodCheck.no'),
  period_ongoing_check: YES_OR_NO('push.periodOngoing.yes', 'push.periodOngoing.no'),
  medication_reminder: TAKEN_OR_LATER,
  mood_check: [
    { id: 'GOOD', label: 'push.moodCheck.good' },
    { id: 'OKAY', label: 'push.moodCheck.okay' },
    { id: 'BAD', label: 'push.moodCheck.bad' },
  ],
  pill_reminder: TAKEN_OR_LATER,
  stress_check: [
    { id: 'LOW', label: 'push.stressCheck.low' },
    { id: 'MEDIUM', label: 'push.stressCheck.medium' },
    { id: 'HIGH', label: 'push.stressCheck.high' },
  ],
  nausea_check: [
    { id: 'NONE', label: 'push.nauseaCheck.none' },
    { id: 'MORNING', label: 'push.nauseaCheck.morning' },
    { id: 'ALL_DAY', label: 'push.nauseaCheck.allDay' },
  ],
  kick_check: [
    { id: 'ACTIVE', label: 'push.kickCheck.active' },
    { id: 'NORMAL', label: 'push.kickCheck.normal' },
    { id: 'FEW', label: 'push.kickCheck.few' },
  ],
  ttc_sex_check: YES_OR_NO('push.ttcSexCheck.yes', 'push.ttcSexCheck.no'),
  general_checkin: [
    { id: 'GOOD', label: 'push.generalCheckin.good' },
    { id: 'BAD', label: 'push.generalCheckin.bad' },
  ],
  engagement_check: [
    { id: 'KEEP', label: 'notifications.engagement.keep' },
    { id: 'TURN_OFF', label: 'notifications.engagement.turnOff', isDestructive: true },
  ],
};

/** What an answer logs. The two categories that are missing log nothing in her day. */
export const CATEGORY_QUICK_LOG_ACTION: ReadonlyMap<string, QuickLogAction> = new Map([
  ['period_check', QuickLogAction.PERIOD_STARTED],
  ['period_ongoing_check', QuickLogAction.PERIOD_ONGOING],
  ['mood_check', QuickLogAction.MOOD],
  ['pill_reminder', QuickLogAction.PILL_TAKEN],
  ['stress_check', QuickLogAction.STRESS],
  ['nausea_check', QuickLogAction.NAUSEA],
  ['kick_check', QuickLogAction.KICK_CHECK],
  ['ttc_sex_check', QuickLogAction.SEX],
  ['general_checkin', QuickLogAction.GENERAL_CHECKIN],
]);

/** Done again with each change of the language: the phone holds the buttons' texts. */
export async function registerNotificationCategories(locale: Locale): Promise<void> {
  const registrations = Object.entries(NOTIFICATION_CATEGORIES).map(([category, buttons]) =>
    setNotificationButtons(
      category,
      buttons.map(({ label, ...button }) => ({ ...button, label: t(locale, label) })),
    ),
  );
  await Promise.all(registrations);
}
