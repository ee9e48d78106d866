import { NotificationType } from './enums/notifications';
import { AppMode, FeatureKey } from './enums/settings';

export const ALL_FEATURES: readonly FeatureKey[] = Object.values(FeatureKey);

/** The simple mode leaves out every optional feature. */
export const SIMPLE_DISABLED_FEATURES: readonly FeatureKey[] = [...ALL_FEATURES];

/** The notifications that fall silent with a feature. */
export const FEATURE_NOTIFICATIONS: Readonly<Partial<Record<FeatureKey, readonly NotificationType[]>>> = {
  INSIGHTS: [NotificationType.HEALTH_INSIGHT],
  ARTICLES: [NotificationType.NEW_ARTICLE],
  GAMIFICATION: [NotificationType.STREAK_MILESTONE],
  PARTNERS: [NotificationType.PARTNER_INVITE, NotificationType.PARTNER_UPDATE],
  AI_CHAT: [NotificationType.AI_READY],
};

/** Switches of a build, not of a user. */
export const FEATURE_FLAGS = {
  USE_LOTTIE_PREGNANCY: false,
  USE_LOTTIE_STATES: false,
  USE_LOTTIE_ACHIEVEMENTS: false,
} as const;

export function featureOwningNotification(type: NotificationType): FeatureKey | null {
  return ALL_FEATURES.find((feature) => FEATURE_NOTIFICATIONS[feature]?.includes(type)) ?? null;
}

interface FeatureQuestion {
  key: FeatureKey;
  disabledFeatures?: readonly FeatureKey[] | null;
}

export function isFeatureEnabled({ key, disabledFeatures }: FeatureQuestion): boolean {
  return !disabledFeatures?.includes(key);
}

/** What is saved when she switches a feature on: the others stay as they are, and the mode follows from the list. */
export function switchOn({ key, disabledFeatures }: FeatureQuestion) {
  const others = (disabledFeatures ?? []).filter((feature) => feature !== key);
  return { appMode: resolveAppMode({ disabledFeatures: others }), disabledFeatures: others };
}

/** The mode that a list of switched-off features amounts to. */
export function resolveAppMode({ disabledFeatures }: Pick<FeatureQuestion, 'disabledFeatures'>): AppMode {
  const disabled = new Set(disabledFeatures);
  if (disabled.size === 0) return AppMode.FULL;

  const isSimple =
    disabled.size === SIMPLE_DISABLED_FEATURES.length &&
    SIMPLE_DISABLED_FEATURES.every((feature) => disabled.has(feature));
  return isSimple ? AppMode.SIMPLE : AppMode.CUSTOM;
}
