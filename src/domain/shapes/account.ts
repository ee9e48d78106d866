/*
 * Checks the requests around an account: signing up and in, mailed codes, passwords, Telegram and
 * the profile. A few field rules are defined once and reused, so that an address or a new password
 * meets the same limits wherever it is asked for. Shapes that begin or renew a session also take
 * the device's fields, spread in flat beside their own and not nested.
 */
import { z } from 'zod';

import { Platform, UserGoal } from '../enums/account';
import { identifier, instant, text } from './fields';

const email = z.email();
/**
 * Applies only where a password is set. Signing in and currentPassword ask for one character or
 * more, so a password that does not fit these limits can still be sent for comparison.
 */
const newPassword = text({ min: 8, max: 128 });
/**
 * Equal limits make text() say "exactly 6 characters". The length is all that is checked.
 */
const mailedCode = text({ min: 6, max: 6 });

export const userGoalSchema = z.enum(UserGoal);

/** What a device tells about itself with a sign-in. */
export const deviceInfoSchema = z.object({
  platform: z.enum(Platform).optional(),
  deviceName: text({ max: 100 }).optional(),
  locale: text({ max: 10 }).optional(),
  timezone: text({ max: 50 }).optional(),
  pushToken: text({ max: 500 }).optional(),
});

export const registerSchema = z.object({
  email,
  password: newPassword,
  displayName: text({ min: 1, max: 100 }).optional(),
  goal: userGoalSchema.optional(),
  ...deviceInfoSchema.shape,
});

export const loginSchema = z.object({
  email,
  password: text({ min: 1 }),
  ...deviceInfoSchema.shape,
});

/**
 * The token may be missing, but an empty one is refused.
 */
export const refreshTokenSchema = z.object({
  refreshToken: text({ min: 1 }).optional(),
  ...deviceInfoSchema.shape,
});

/** A sign-in with Google or Apple. Apple gives the name only once, so it comes along. */
export const oauthLoginSchema = z.object({
  idToken: text({ min: 1 }),
  goal: userGoalSchema.optional(),
  fullName: text({ min: 1, max: 100 }).optional(),
  ...deviceInfoSchema.shape,
});

export const forgotPasswordSchema = z.object({ email });
export const resetPasswordSchema = z.object({ email, code: mailedCode, newPassword });
export const changePasswordSchema = z.object({ currentPassword: text({ min: 1 }), newPassword });
/**
 * Names the account by its identifier, where the other code checks use the address.
 */
export const verifyEmailSchema = z.object({ userId: identifier, code: mailedCode });

export const sendLoginCodeSchema = z.object({ email });
export const verifyLoginCodeSchema = z.object({ email, code: mailedCode, ...deviceInfoSchema.shape });
export const adminSendCodeSchema = z.object({ email });
export const adminVerifyCodeSchema = z.object({ email, code: mailedCode });

/** What Telegram's login widget hands over, under Telegram's own names. */
export const telegramLoginSchema = z.object({
  id: z.number(),
  first_name: text(),
  last_name: text().optional(),
  username: text().optional(),
  photo_url: z.url().optional(),
  auth_date: z.number(),
  hash: text(),
  goal: userGoalSchema.optional(),
  ...deviceInfoSchema.shape,
});

/**
 * telegramId is text here, while the widget's id above is a number. A password may be missing, but
 * one that is given must meet the limits for new passwords.
 */
export const telegramCompleteSchema = z.object({
  telegramId: text({ min: 1 }),
  email: email.optional(),
  password: newPassword.optional(),
  displayName: text({ min: 1, max: 50 }).optional(),
  goal: userGoalSchema.optional(),
  linkExisting: z.boolean().optional(),
  ...deviceInfoSchema.shape,
});

/** The Telegram bot's report that a chat was linked. */
export const telegramLinkCallbackSchema = z.object({
  linkToken: identifier,
  chatId: text({ min: 1 }),
  username: text().nullish(),
  botSecret: text({ min: 1 }),
});

/**
 * Unlike in a registration, the goal is required.
 */
export const createUserSchema = z.object({
  email,
  displayName: text({ min: 1, max: 100 }).nullish(),
  goal: userGoalSchema,
});

/**
 * Trimming comes before the limits: '  Ann  ' passes as 'Ann', and a name of spaces alone is
 * refused as empty.
 */
export const updateProfileSchema = z.object({
  displayName: z
    .string()
    .trim()
    .pipe(text({ min: 1, max: 50 })),
});
export const updateGoalSchema = z.object({ goal: userGoalSchema });
/**
 * Takes a full UTC time, not a bare day. Null is accepted, but the key must be there.
 */
export const updateBirthDateSchema = z.object({ birthDate: instant.nullable() });
