/*
 * Runs the schemas against sample values, in tables where each row names its case. One table holds
 * values that must pass, one the exact messages of refused values, one the output after parsing,
 * and the last the nulls that must not be converted. Many rows sit right at a limit, so moving a
 * bound or rewording a message fails a row here.
 */
import {
  acceptInviteSchema,
  articleQuerySchema,
  calendarRangeQuerySchema,
  createArticleSchema,
  createBabySchema,
  createContraceptionMethodSchema,
  createDailyLogSchema,
  createMedicationSchema,
  dailyLogQuerySchema,
  enumTranslationBundleQuerySchema,
  healthSyncPayloadSchema,
  loginSchema,
  moodCheckSubmitSchema,
  notificationListQuerySchema,
  onboardingCompleteSchema,
  predictionResultSchema,
  questLogSchema,
  quickLogSchema,
  registerSchema,
  timezoneSchema,
  updateArticleSchema,
  updateBirthDateSchema,
  updateDailyLogSchema,
  updateNicknameSchema,
  updatePreferencesSchema,
  updateProfileSchema,
  verifyEmailSchema,
  versionCheckQuerySchema,
} from '@ambrel/domain';
import type { z } from 'zod';

const email = 'mira@example.com';
const userId = '0b5cba0e-0000-0000-0000-00000000c0de'; // of no UUID version, as stored ones may be
const date = '2024-03-09';
const family = '👩‍👩‍👧'; // one sign to the eye, 8 code units
/**
 * Spread into the medication rows, which differ only in their schedule, so a refusal can come from
 * nothing else.
 */
const iron = { name: 'Iron', category: 'SUPPLEMENT', subcategory: 'IRON' };
const steps = { type: 'STEPS', date, value: 900, unit: 'count', timestamp: '2024-03-09T08:00:00.000Z' };
/**
 * Has no `tags` or `status`, so that a later row can show the defaults for a new article. With
 * either of them set here, that row would prove nothing.
 */
const article = {
  slug: 'my-first-article',
  source: 'EDITORIAL',
  authorName: 'Mira',
  title: 'Sleep',
  description: 'On sleep',
  content: 'Sleep well.',
};

/**
 * The slots all hold the same item, not copies of it. `many(4, x)` gives four entries, one more
 * than the three past cycles allowed.
 */
const many = <Item>(count: number, item: Item): Item[] => Array<Item>(count).fill(item);

// Values that must be accepted. Text limits count code units: 16 families of 8 units make the
// longest password, 128, and 250 of them make a note of 2000. A range counts both its ends: 366
// days of 2024, 31 of January and 3 of February make 400. Sign-in takes a password of one
// character where registration wants eight, so that older accounts can still get in.
test.each<[string, z.ZodType, unknown]>([
  ['the shortest password', registerSchema, { email, password: 'x'.repeat(8) }],
  ['the longest password', registerSchema, { email, password: family.repeat(16) }],
  ['an old, short password at sign-in', loginSchema, { email, password: 'x' }],
  ['a code with letters', verifyEmailSchema, { userId, code: 'a1b2c3' }],
  ['a birth date taken away', updateBirthDateSchema, { birthDate: null }],
  ['a nickname taken away', updateNicknameSchema, { nickname: null }],
  ['the highest temperature', createDailyLogSchema, { date, temperature: 42 }],
  ['an answer taken back', updateDailyLogSchema, { stressLevel: null, bleedingIntensity: null }],
  ['a long note', updateDailyLogSchema, { notes: family.repeat(250) }],
  ['a range of one day', calendarRangeQuerySchema, { startDate: date, endDate: date }],
  ['a range of 400 days', calendarRangeQuerySchema, { startDate: '2024-01-01', endDate: '2025-02-03' }],
  ['quiet hours from midnight', updatePreferencesSchema, { quietHoursStart: '00:00', quietHoursEnd: null }],
  ['a time zone with three names', timezoneSchema, 'America/Argentina/Buenos_Aires'],
  ['an onboarding that tells nothing', onboardingCompleteSchema, { gender: 'FEMALE' }],
  [
    'a medication with pauses',
    createMedicationSchema,
    { ...iron, schedule: { type: 'cycle_based', daysOn: 21, daysOff: 0 } },
  ],
  [
    'a full upload of readings',
    healthSyncPayloadSchema,
    { platform: 'HEALTH_CONNECT', samples: many(1000, steps) },
  ],
])('%s passes', (_, shape, value) => {
  // Compares the error and not the success flag, so that a failing row prints which fields were
  // refused and why.
  expect(shape.safeParse(value).error).toBeUndefined();
});

// Values that must be refused, with all their messages in the order of the fields. Several sit one
// step past a limit: 16 × 8 + 1 = 129 units for a password, 2001 for a note, 401 days for a range.
// The time zone row expects two messages for one text, since a failed length check doesn't stop
// the pattern check. Some of the wording is Zod's own, so an upgrade of the library may change it.
test.each<[string, z.ZodType, unknown, string[]]>([
  [
    'an address without a host, a short password',
    registerSchema,
    { email: 'mira', password: 'x'.repeat(7) },
    ['email: Invalid email address', 'password: Must be at least 8 characters'],
  ],
  [
    'a password one unit too long, an empty name',
    registerSchema,
    { email, password: `${family.repeat(16)}x`, displayName: '' },
    ['password: Must be at most 128 characters', 'displayName: Required'],
  ],
  ['no password', loginSchema, { email, password: '' }, ['password: Required']],
  [
    'an identifier and a code of the wrong length',
    verifyEmailSchema,
    { userId: '7', code: '1234567' },
    ['userId: Invalid UUID', 'code: Must be exactly 6 characters'],
  ],
  ['a name of blanks', updateProfileSchema, { displayName: '   ' }, ['displayName: Required']],
  [
    'no word on the nickname',
    updateNicknameSchema,
    {},
    ['nickname: Invalid input: expected string, received undefined'],
  ],
  [
    'an invite code in small letters',
    acceptInviteSchema,
    { code: 'abcd2345' },
    ['code: Invalid string: must match pattern /^[A-Z0-9]+$/'],
  ],
  [
    'a fever past the scale',
    updateDailyLogSchema,
    { temperature: 42.1 },
    ['temperature: Too big: expected number to be <=42'],
  ],
  [
    'half a step of stress',
    updateDailyLogSchema,
    { stressLevel: 3.5 },
    ['stressLevel: Invalid input: expected int, received number'],
  ],
  [
    'null for a list',
    updateDailyLogSchema,
    { stressTags: null },
    ['stressTags: Invalid input: expected array, received null'],
  ],
  [
    'a note one unit too long',
    updateDailyLogSchema,
    { notes: `${family.repeat(250)}x` },
    ['notes: Must be at most 2000 characters'],
  ],
  [
    'a range that runs backwards',
    calendarRangeQuerySchema,
    { startDate: '2024-03-09', endDate: '2024-03-08' },
    ['endDate: endDate must be on or after startDate'],
  ],
  [
    'a range of 401 days',
    calendarRangeQuerySchema,
    { startDate: '2024-01-01', endDate: '2025-02-04' },
    ['endDate: Date range too large (max 400 days)'],
  ],
  [
    'hours that no clock shows',
    updatePreferencesSchema,
    { quietHoursStart: '24:00', quietHoursEnd: '7:30' },
    ['quietHoursStart: Must be HH:mm format', 'quietHoursEnd: Must be HH:mm format'],
  ],
  [
    'a long text that is no time zone',
    timezoneSchema,
    'x'.repeat(60),
    [': Must be at most 50 characters', ': Must be a valid IANA timezone (e.g. Europe/Moscow)'],
  ],
  [
    'a preview version',
    versionCheckQuerySchema,
    { platform: 'android', version: '1.0.0-beta' },
    ['version: Must be semver format (e.g. 1.0.0)'],
  ],
  [
    'too much history',
    onboardingCompleteSchema,
    { gender: 'FEMALE', pastCycles: many(4, { startDate: date }), bleedingDays: many(201, date) },
    [
      'pastCycles: Too big: expected array to have <=3 items',
      'bleedingDays: Too big: expected array to have <=200 items',
    ],
  ],
  [
    'a time without its zero',
    createContraceptionMethodSchema,
    { type: 'COC', startDate: date, reminderTime: '9:30' },
    ['reminderTime: Invalid string: must match pattern /^\\d{2}:\\d{2}$/'],
  ],
  [
    'a schedule without times',
    createMedicationSchema,
    { ...iron, schedule: { type: 'daily_at_time', times: [] } },
    ['schedule.times: Too small: expected array to have >=1 items'],
  ],
  [
    'a baby without a birth day',
    createBabySchema,
    { name: '' },
    ['birthDate: Invalid input: expected string, received undefined'],
  ],
  [
    'nine answers of ten',
    moodCheckSubmitSchema,
    { answers: many(9, 0) },
    ['answers: Too small: expected array to have exactly 10 items'],
  ],
  [
    'a slug with two dashes',
    createArticleSchema,
    { ...article, slug: 'my--article' },
    ['slug: Must be lowercase kebab-case'],
  ],
])('%s is refused, and each field says why', (_, shape, value, issues) => {
  const error = shape.safeParse(value).error;
  // A nested field shows as `schedule.times`, while a bare text such as the time zone has an empty
  // path, so its line begins with the colon. Comparing the whole list also catches an extra
  // message, and a value that wrongly passes gives undefined, which equals no list.
  expect(error?.issues.map(({ path, message }) => `${path.join('.')}: ${message}`)).toEqual(issues);
});

// Values that change as they are parsed. ' sleep ,, pms' is split at its commas, trimmed and rid
// of the empty middle part, which leaves two tags. A changed article must get no defaults, or a
// new title would also carry empty tags and a draft status. Inside an entry of a list, such as a
// symptom, defaults do apply in a change.
test.each<[string, z.ZodType, unknown, unknown]>([
  [
    'a name loses the blanks around it',
    updateProfileSchema,
    { displayName: ' Mira ' },
    { displayName: 'Mira' },
  ],
  ['a field nobody asked for is dropped', updateDailyLogSchema, { date, mood: 1 }, {}],
  [
    'a symptom gets its middle severity, in a change too',
    updateDailyLogSchema,
    { symptoms: [{ type: 'CRAMPS' }], sexualActivities: [{}] },
    { symptoms: [{ type: 'CRAMPS', severity: 5 }], sexualActivities: [{ hadSex: true }] },
  ],
  [
    'an action goes with any answer',
    quickLogSchema,
    { action: 'pill_taken', value: 'GOOD' },
    { action: 'pill_taken', value: 'GOOD' },
  ],
  ['a quest is logged by hand', questLogSchema, { value: 0 }, { value: 0, source: 'MANUAL' }],
  ['a limit is read from its text', dailyLogQuerySchema, { limit: '25' }, { limit: 25 }],
  ['a missing limit gets its default', notificationListQuerySchema, {}, { limit: 20 }],
  [
    'tags come in one text',
    articleQuerySchema,
    { tags: ' sleep ,, pms', pregnancyWeek: '12' },
    { locale: 'en', tags: ['sleep', 'pms'], pregnancyWeek: 12, page: 1, limit: 20 },
  ],
  ['a new article is a draft', createArticleSchema, article, { ...article, tags: [], status: 'DRAFT' }],
  [
    'a changed article keeps its tags and status',
    updateArticleSchema,
    { slug: 'x', title: 'Rest' },
    { title: 'Rest' },
  ],
])('on the way in, %s', (_, shape, value, cleaned) => {
  // Unlike `toEqual`, this also fails on a key that is present but undefined, so a dropped field
  // must be gone altogether.
  expect(shape.parse(value)).toStrictEqual(cleaned);
});

/**
 * A complete result whose nullable days are all null. The tests below read its `nextPeriodStart`
 * or replace it with null, as that day is the one that must be there.
 */
const prediction = {
  predictedCycleLength: 28,
  predictedPeriodLength: 5,
  confidence: 0.8,
  nextPeriodStart: '2024-05-01',
  fertileWindowStart: null,
  fertileWindowEnd: null,
  ovulationDate: null,
  signalSources: [],
  factors: [],
};

test('a predicted day is midnight in UTC', () => {
  // `Date.UTC` counts months from 0, so 4 is May. Building the expected day in UTC keeps the test
  // independent of the machine's time zone.
  expect(predictionResultSchema.parse(prediction).nextPeriodStart).toEqual(new Date(Date.UTC(2024, 4, 1)));
});

// JavaScript's own conversions turn null into 0, false or 1 January 1970, each of which would pass
// for a real answer.
test.each<[string, z.ZodType, unknown]>([
  ['a label version', enumTranslationBundleQuerySchema, { locale: 'en', version: null }],
  ['a yes or no', notificationListQuerySchema, { unreadOnly: null }],
  ['a predicted day', predictionResultSchema, { ...prediction, nextPeriodStart: null }],
])('null is refused as %s, not read as zero, no or 1970', (_, shape, value) => {
  expect(shape.safeParse(value).success).toBe(false);
});
