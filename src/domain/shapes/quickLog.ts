import { z } from 'zod';

import { calendarDay } from './fields';

export enum QuickLogAction {
  PERIOD_STARTED = 'period_started',
  PERIOD_ONGOING = 'period_ongoing',
  MOOD = 'mood',
  STRESS = 'stress',
  PILL_TAKEN = 'pill_taken',
  SEX = 'sex',
  NAUSEA = 'nausea',
  KICK_CHECK = 'kick_check',
  GENERAL_CHECKIN = 'general_checkin',
}

export enum QuickLogValue {
  YES = 'YES',
  NO = 'NO',
  GOOD = 'GOOD',
  OKAY = 'OKAY',
  BAD = 'BAD',
  LOW = 'LOW',
  MEDIUM = 'MEDIUM',
  HIGH = 'HIGH',
  TAKEN = 'TAKEN',
  SKIPPED = 'SKIPPED',
  ACTIVE = 'ACTIVE',
  NORMAL = 'NORMAL',
  FEW = 'FEW',
  NONE = 'NONE',
  MORNING = 'MORNING',
  ALL_DAY = 'ALL_DAY',
}

/** Any answer goes with any action. */
export const quickLogSchema = z.object({
  action: z.enum(QuickLogAction),
  value: z.enum(QuickLogValue),
  date: calendarDay.optional(),
});
