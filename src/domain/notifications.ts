import { UserGoal } from './enums/account';
import { type ContraceptionMethodType } from './enums/contraception';
import { NotificationType } from './enums/notifications';

const { PERIOD_REMINDER, FERTILE_WINDOW, OVULATION_DAY, CYCLE_SUMMARY, HEALTH_INSIGHT } = NotificationType;
const { LOG_REMINDER, CONTRACEPTION_REMINDER, MEDICATION_REMINDER, PMS_APPROACHING } = NotificationType;
const { STREAK_MILESTONE, PERIOD_CHECK } = NotificationType;
const { PARTNER_INVITE, PARTNER_UPDATE, ACCOUNT_SECURITY, SYSTEM } = NotificationType;

type Types = readonly NotificationType[];

/** What stays silent until the user asks for it, by goal. */
export const GOAL_MUTED_NOTIFICATIONS: Readonly<Record<UserGoal, Types>> = {
  [UserGoal.TRACKING]: [
    FERTILE_WINDOW,
    OVULATION_DAY,
    CONTRACEPTION_REMINDER,
    HEALTH_INSIGHT,
    STREAK_MILESTONE,
  ],
  [UserGoal.CONTRACEPTION]: [CYCLE_SUMMARY, HEALTH_INSIGHT, STREAK_MILESTONE],
  [UserGoal.PREGNANCY]: [PMS_APPROACHING, CONTRACEPTION_REMINDER, HEALTH_INSIGHT, STREAK_MILESTONE],
  [UserGoal.PREGNANT]: [
    PERIOD_REMINDER,
    FERTILE_WINDOW,
    OVULATION_DAY,
    PMS_APPROACHING,
    CONTRACEPTION_REMINDER,
    PERIOD_CHECK,
    CYCLE_SUMMARY,
    STREAK_MILESTONE,
  ],
  [UserGoal.POSTPARTUM]: [
    FERTILE_WINDOW,
    OVULATION_DAY,
    PMS_APPROACHING,
    CONTRACEPTION_REMINDER,
    CYCLE_SUMMARY,
    STREAK_MILESTONE,
  ],
  [UserGoal.PERIMENOPAUSE]: [OVULATION_DAY, CONTRACEPTION_REMINDER, STREAK_MILESTONE],
};

export const ALWAYS_ON_NOTIFICATION_TYPES: Types = [PARTNER_INVITE, PARTNER_UPDATE, ACCOUNT_SECURITY, SYSTEM];

/** What a new user is asked about. */
export const WIZARD_NOTIFICATION_TYPES: Types = [
  PERIOD_REMINDER,
  FERTILE_WINDOW,
  OVULATION_DAY,
  LOG_REMINDER,
  PMS_APPROACHING,
  CONTRACEPTION_REMINDER,
  MEDICATION_REMINDER,
  PERIOD_CHECK,
  CYCLE_SUMMARY,
  HEALTH_INSIGHT,
  STREAK_MILESTONE,
];

const FERTILITY_TYPES: Types = [FERTILE_WINDOW, OVULATION_DAY];

/** What a method silences on top of the contraception goal: without ovulation there is nothing to announce. */
export const CONTRACEPTION_METHOD_ADDITIONAL_MUTES: Readonly<
  Partial<Record<ContraceptionMethodType, Types>>
> = {
  COC: FERTILITY_TYPES,
  POP: FERTILITY_TYPES,
  PATCH: FERTILITY_TYPES,
  RING: FERTILITY_TYPES,
  IMPLANT: FERTILITY_TYPES,
  INJECTION: FERTILITY_TYPES,
  IUD_HORMONAL: FERTILITY_TYPES,
};

/** The mutes of the contraception goal with those of a method, whatever the user's own goal is. */
export function computeContraceptionMutes({
  methodType,
}: {
  methodType?: ContraceptionMethodType | null;
}): NotificationType[] {
  const ofMethod = methodType ? CONTRACEPTION_METHOD_ADDITIONAL_MUTES[methodType] : undefined;
  return [...new Set([...GOAL_MUTED_NOTIFICATIONS[UserGoal.CONTRACEPTION], ...(ofMethod ?? [])])];
}
