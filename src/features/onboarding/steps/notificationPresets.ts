import {
  AppMode,
  computeContraceptionMutes,
  ContraceptionMethodType,
  featureOwningNotification,
  GOAL_MUTED_NOTIFICATIONS,
  isFeatureEnabled,
  NotificationType,
  SIMPLE_DISABLED_FEATURES,
  UserGoal,
  type TextKey,
} from '@ambrel/domain';

import type { OnboardingAnswers } from '@/session';

interface PresetSection {
  title: TextKey;
  rows: { type: NotificationType; label: TextKey }[];
}

const SECTIONS: PresetSection[] = [
  {
    title: 'notifications.settings.cycleHealth',
    rows: [
      { type: NotificationType.PERIOD_REMINDER, label: 'notifications.settings.periodReminder' },
      { type: NotificationType.FERTILE_WINDOW, label: 'notifications.settings.fertileWindow' },
      { type: NotificationType.OVULATION_DAY, label: 'notifications.settings.ovulationDay' },
      { type: NotificationType.LOG_REMINDER, label: 'notifications.settings.logReminder' },
      { type: NotificationType.PMS_APPROACHING, label: 'notifications.settings.pmsApproaching' },
      { type: NotificationType.PERIOD_CHECK, label: 'notifications.settings.periodCheck' },
      { type: NotificationType.CYCLE_SUMMARY, label: 'notifications.settings.cycleSummary' },
    ],
  },
  {
    title: 'notifications.settings.medications',
    rows: [
      {
        type: NotificationType.CONTRACEPTION_REMINDER,
        label: 'notifications.settings.contraceptionReminder',
      },
      { type: NotificationType.MEDICATION_REMINDER, label: 'notifications.settings.medicationReminder' },
    ],
  },
  {
    title: 'notifications.settings.other',
    rows: [
      { type: NotificationType.HEALTH_INSIGHT, label: 'notifications.settings.healthInsight' },
      { type: NotificationType.STREAK_MILESTONE, label: 'notifications.settings.streakMilestone' },
    ],
  },
];

/** The same days mean something else to whom they are told. */
const FERTILE_WINDOW_LABELS: Partial<Record<UserGoal, TextKey>> = {
  [UserGoal.CONTRACEPTION]: 'onboarding.notifications.riskLabel',
  [UserGoal.PREGNANCY]: 'onboarding.notifications.chanceLabel',
};

/** What is offered: nothing that belongs to a feature which she has left out. */
export function presetSections({ goal, appMode }: OnboardingAnswers): PresetSection[] {
  const disabledFeatures = appMode === AppMode.FULL ? [] : SIMPLE_DISABLED_FEATURES;
  const isOffered = (type: NotificationType) => {
    const key = featureOwningNotification(type);
    return key === null || isFeatureEnabled({ key, disabledFeatures });
  };
  const labelled = ({ type, label }: PresetSection['rows'][number]) => ({
    type,
    label: (type === NotificationType.FERTILE_WINDOW && goal && FERTILE_WINDOW_LABELS[goal]) || label,
  });
  return SECTIONS.map(({ title, rows }) => ({
    title,
    rows: rows.filter(({ type }) => isOffered(type)).map(labelled),
  })).filter(({ rows }) => rows.length > 0);
}

/** What stays silent until she says otherwise. */
export function defaultMutes({ goal, currentContraception }: OnboardingAnswers): NotificationType[] {
  const mutes = [
    ...GOAL_MUTED_NOTIFICATIONS[goal ?? UserGoal.TRACKING],
    ...(currentContraception ? computeContraceptionMutes({ methodType: currentContraception }) : []),
  ];
  return remindOfMethod([...new Set(mutes)], currentContraception);
}

/** Whoever uses a method is reminded of it, whatever her goal is. */
export const remindOfMethod = (mutes: NotificationType[], method?: ContraceptionMethodType) =>
  method && method !== ContraceptionMethodType.NONE
    ? mutes.filter((type) => type !== NotificationType.CONTRACEPTION_REMINDER)
    : mutes;
