import { z } from 'zod';

import { Platform } from '../enums/account';
import { text } from './fields';

/** What a device tells about itself with a sign-in. */
export const deviceInfoSchema = z.object({
  platform: z.enum(Platform).optional(),
  deviceName: text({ max: 100 }).optional(),
  locale: text({ max: 10 }).optional(),
  timezone: text({ max: 50 }).optional(),
  pushToken: text({ max: 500 }).optional(),
});

export const loginSchema = z.object({
  email: z.email(),
  password: text({ min: 1 }),
  ...deviceInfoSchema.shape,
});

export const refreshTokenSchema = z.object({
  refreshToken: text({ min: 1 }).optional(),
  ...deviceInfoSchema.shape,
});
