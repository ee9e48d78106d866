/*
 * Validates changes of settings. One partial object holds all the rules, and the two narrower
 * shapes are picked from it, so a rule changed there holds for them too and their fields stay
 * optional. A plain object drops the keys it doesn't know, so a setting outside the picked list is
 * removed without an error.
 */
import { z } from 'zod';

import { SUPPORTED_LOCALES } from '@/texts';
import { NotificationType } from '../enums/notifications';
import { AppMode, ColorSchemePreference, FeatureKey, ShapePreference, ThemeName } from '../enums/settings';
import { text, whole } from './fields';

/**
 * Hours run from 00 to 23 and need both digits: `00:00` and `23:59` pass, `24:00` and `7:30`
 * don't.
 */
const clockTime = z.string().regex(/^([01]\d|2[0-3]):[0-5]\d$/, 'Must be HH:mm format');
const notificationTypes = z.array(z.enum(NotificationType));

/** A change of the user's settings: only the fields that it names. */
export const updatePreferencesSchema = z
  .object({
    quietHoursStart: clockTime.nullable(),
    quietHoursEnd: clockTime.nullable(),
    mutedTypes: notificationTypes,
    mutedPushTypes: notificationTypes,
    mutedEmailTypes: notificationTypes,
    telegramEnabled: z.boolean(),
    themeName: z.enum(ThemeName),
    colorScheme: z.enum(ColorSchemePreference),
    shape: z.enum(ShapePreference),
    healthExportEnabled: z.boolean(),
    emailNotificationsEnabled: z.boolean(),
    showOwnCalendar: z.boolean(),
    locale: z.enum(SUPPORTED_LOCALES),
    esotericAstrologyEnabled: z.boolean(),
    esotericNumerologyEnabled: z.boolean(),
    esotericBiorhythmsEnabled: z.boolean(),
    esotericDiscoveryDismissed: z.boolean(),
    firstDayOfWeek: whole(0, 1),
    appMode: z.enum(AppMode),
    disabledFeatures: z.array(z.enum(FeatureKey)),
  })
  .partial();

export const updateEsotericPreferencesSchema = updatePreferencesSchema.pick({
  esotericAstrologyEnabled: true,
  esotericNumerologyEnabled: true,
  esotericBiorhythmsEnabled: true,
  esotericDiscoveryDismissed: true,
});

/** What an administrator may change for somebody else. */
export const adminUpdateUserPreferencesSchema = updatePreferencesSchema.pick({
  appMode: true,
  disabledFeatures: true,
  esotericAstrologyEnabled: true,
  esotericNumerologyEnabled: true,
  esotericBiorhythmsEnabled: true,
});

/**
 * Checks the form alone, not whether such a zone exists: names joined by at least one slash, as in
 * `America/Argentina/Buenos_Aires`.
 */
export const timezoneSchema = text({ max: 50 }).regex(
  /^[A-Za-z_]+\/[A-Za-z_/]+$/,
  'Must be a valid IANA timezone (e.g. Europe/Moscow)',
);
