import {
  AppMode,
  computeContraceptionMutes,
  ContraceptionMethodType,
  GOAL_MUTED_NOTIFICATIONS,
  NotificationType,
  SIMPLE_DISABLED_FEATURES,
  UserGoal,
  WIZARD_NOTIFICATION_TYPES,
  type TextKey,
} from '@ambrel/domain';

import { NOTIFICATION_TYPE_LABEL_KEYS, shownSections } from '@/features/notifications';
import type { OnboardingAnswers } from '@/session';

interface PresetSection {
  title: TextKey;
  rows: { type: NotificationType; label: TextKey }[];
}

/** The same days mean something else to whom they are told. */
const FERTILE_WINDOW_LABELS: Partial<Record<UserGoal, TextKey>> = {
  [UserGoal.CONTRACEPTION]: 'onboarding.notifications.riskLabel',
  [UserGoal.PREGNANCY]: 'onboarding.notifications.chanceLabel',
};

/** What is offered of the settings: nothing that belongs to a feature which she has left out. */
export function presetSections({ goal, appMode }: OnboardingAnswers): PresetSection[] {
  const labelOf = (type: NotificationType) =>
    (type === NotificationType.FERTILE_WINDOW && goal && FERTILE_WINDOW_LABELS[goal]) ||
    NOTIFICATION_TYPE_LABEL_KEYS[type];
  return shownSections(appMode === AppMode.FULL ? [] : SIMPLE_DISABLED_FEATURES)
    .map(({ title, types }) => ({
      title,
      rows: types
        .filter((type) => WIZARD_NOTIFICATION_TYPES.includes(type))
        .map((type) => ({ type, label: labelOf(type) })),
    }))
    .filter(({ rows }) => rows.length > 0);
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
