/*
 * Shapes for linking partners: by code, by email, or as a named virtual partner to be merged with
 * a real one.
 */
import { z } from 'zod';

import { calendarRangeQuerySchema } from './cycle';
import { identifier, text } from './fields';

export const createInviteSchema = z.object({});
/**
 * Exactly eight capitals or digits: `abcd2345` has the right length but fails the pattern, as
 * nothing here raises its case.
 */
export const acceptInviteSchema = z.object({ code: text({ min: 8, max: 8 }).regex(/^[A-Z0-9]+$/) });
export const addPartnerSchema = z.object({ email: z.email() });

export const createVirtualPartnerSchema = z.object({ name: text({ min: 1, max: 100 }) });
export const mergeVirtualPartnerSchema = z.object({
  virtualPartnerId: identifier,
  realPartnerId: identifier,
});

/** Null takes the nickname away. */
export const updateNicknameSchema = z.object({ nickname: text({ min: 1, max: 50 }).nullable() });

export const partnerCalendarQuerySchema = calendarRangeQuerySchema;
