import {
  BleedingIntensity,
  CervicalMucus,
  CervixFirmness,
  CervixHeight,
  CervixOpenness,
  FetalMovement,
  isSameBleeding,
  Nausea,
  NOTHING_SAID,
  PartnerType,
  ProtectionType,
  Swelling,
  TestPhotoType,
  type BleedingAnswer,
  type createDailyLogSchema,
  type WithWholeBleeding,
} from '@ambrel/domain';
import { queryOptions, useQuery, type QueryClient } from '@tanstack/react-query';
import type { z } from 'zod';

import type { LocalFile } from '@/platform/localFile';
import { useChange } from '../changes';
import { apiClient } from '../client';
import { inTurn } from '../inTurn';
import { createOnce } from '../once';
import { path } from '../path';
import { resetRecords, StaleTimes } from '../queryCache';
import { DAILY_LOGS_KEY } from '../queryKeys';
import { read } from '../read';
import { anyOf, day, flag, list, needed, number, oneOf, optional, or, record, text, yesNo } from '../records';
import { upload } from '../upload';

export interface SymptomEntry {
  /** A symptom of ours, or the slug of one that she added. */
  type: string;
  severity: number;
}

export interface MoodEntry {
  type: string;
  intensity: number;
}

export interface SexualActivityEntry {
  hadSex: boolean;
  activityType?: string;
  protectionType: ProtectionType | null;
  orgasm: boolean | null;
  partnerId: string | null;
  partnerType: PartnerType | null;
}

/** What the service takes back of an entry that it has sent: it may add more to its records. */
export const toActivityInput = (entry: SexualActivityEntry): SexualActivityEntry => ({
  hadSex: entry.hadSex,
  activityType: entry.activityType,
  protectionType: entry.protectionType ?? null,
  orgasm: entry.orgasm ?? null,
  partnerId: entry.partnerId ?? null,
  partnerType: entry.partnerType ?? null,
});

export interface TestPhoto {
  id: string;
  testType: TestPhotoType;
  /** Valid for an hour. Empty for a test without a picture. */
  imageUrl: string;
  lineIntensity: number | null;
  notes: string | null;
}

type DayShape = Required<z.output<typeof createDailyLogSchema>>;

/** What the service may store besides, and the app neither sends nor reads. */
type Unused =
  | 'restingHeartRate'
  | 'hrv'
  | 'sleepMinutes'
  | 'exerciseMinutes'
  | 'steps'
  | 'waterMl'
  | 'source'
  | 'confidence';

/** Everything she wrote down for one day: the fields of the domain's shape, null where she said nothing. */
export interface DailyLog extends Omit<DayShape, Unused | 'sexualActivities' | 'testPhotos'> {
  sexualActivities: SexualActivityEntry[];
  testPhotos: TestPhoto[];
}

/** What she wrote down stays as it is, also where this version has no name for it. */
const DAY = {
  date: needed(day),
  bleedingIntensity: anyOf(BleedingIntensity),
  temperature: number,
  cervicalMucus: anyOf(CervicalMucus),
  cervixHeight: anyOf(CervixHeight),
  cervixFirmness: anyOf(CervixFirmness),
  cervixOpenness: anyOf(CervixOpenness),
  stressLevel: number,
  stressTags: list(text),
  weight: number,
  weightKg: number,
  bloodPressureSys: number,
  bloodPressureDia: number,
  swelling: anyOf(Swelling),
  nausea: anyOf(Nausea),
  fetalMovement: anyOf(FetalMovement),
  notes: text,
  isPeriodStart: yesNo,
  noBleedingConfirmed: flag,
  symptoms: list(record<SymptomEntry>({ type: needed(text), severity: or(number, 5) })),
  moods: list(record<MoodEntry>({ type: needed(text), intensity: or(number, 5) })),
  sexualActivities: list(
    record<SexualActivityEntry>({
      hadSex: or(yesNo, true),
      activityType: optional(text),
      protectionType: anyOf(ProtectionType),
      orgasm: yesNo,
      partnerId: text,
      partnerType: anyOf(PartnerType),
    }),
  ),
  testPhotos: list(
    record<TestPhoto>({
      id: needed(text),
      testType: needed(anyOf(TestPhotoType)),
      imageUrl: or(text, ''),
      lineIntensity: number,
      notes: text,
    }),
  ),
  contraceptionIntake: record<{ taken: boolean }>({ taken: needed(yesNo) }),
};

export const asDay = record<DailyLog>(DAY);

export interface BleedingClassificationPrompt {
  kind: 'MID_CYCLE' | 'NEAR_PERIOD';
}

export interface PeriodStartConflict {
  conflictDate: string;
}

/** The stored log, and what the service wants to know about its bleeding. */
export interface SavedDailyLog extends DailyLog {
  bleedingClassificationPrompt?: BleedingClassificationPrompt;
  periodStartConflict?: PeriodStartConflict;
}

const asSavedDay = record<SavedDailyLog>({
  ...DAY,
  bleedingClassificationPrompt: optional(
    record<BleedingClassificationPrompt>({ kind: needed(oneOf(['MID_CYCLE', 'NEAR_PERIOD'])) }),
  ),
  periodStartConflict: optional(record<PeriodStartConflict>({ conflictDate: needed(day) })),
});

/** What a save can change. The tests have calls of their own, and `weight` is for other sources. */
export type EditableDay = Omit<DailyLog, 'date' | 'testPhotos' | 'weight'>;

/** A day and what changes about it: an absent field keeps its value, null clears it, a list replaces the stored one. */
export type DailyLogChange = { date: string } & DayChange;
export type DayChange = WithWholeBleeding<Partial<EditableDay>>;

export interface TestResult {
  date: string;
  testType: TestPhotoType;
  lineIntensity: number | null;
  notes: string | null;
}

/** Which logs to read. Without a limit the service answers 30. */
export interface DailyLogRange {
  startDate?: string;
  endDate?: string;
  limit?: number;
}

export const readDay = (date: string) => read(path`/daily-logs/${date}`, asDay);

export const dailyLogQuery = (date: string) =>
  queryOptions({
    queryKey: [...DAILY_LOGS_KEY, date],
    queryFn: () => readDay(date),
    staleTime: StaleTimes.REALTIME, // a notification or another device may write into it at any time
  });

export const useDailyLog = (date: string, { enabled = true } = {}) =>
  useQuery({ ...dailyLogQuery(date), enabled: enabled && date !== '' });

/** For whoever writes into the day: another device may have done so too. It is fetched whenever it comes to the front. */
export const useFreshDailyLog = (date: string) =>
  useQuery({
    ...dailyLogQuery(date),
    enabled: date !== '',
    refetchOnMount: 'always',
    refetchOnWindowFocus: 'always',
  });

export const useDailyLogs = (range?: DailyLogRange, { enabled = true } = {}) =>
  useQuery({
    queryKey: [...DAILY_LOGS_KEY, range],
    queryFn: () => read('/daily-logs', list(asDay), range),
    staleTime: 0,
    enabled,
  });

export const useUpsertDailyLog = () => useChange('day', saveDay, { write: keepDay });

interface WorkedOutChange {
  date: string;
  /** Null where the day says so already. */
  change: (stored: DailyLog | null) => DayChange | null;
}

/**
 * Saves what stands on what the day says, such as a list with one entry more. The day is read first: another device may have
 * written into it, or she herself a moment ago.
 */
export const useChangeDay = () => useChange('day', changeDay, { write: keepDay });

const changeDay = ({ date, change }: WorkedOutChange) =>
  inTurn('day', async (): Promise<SavedDailyLog> => {
    const stored = await readDay(date);
    const changed = change(stored);
    return stored && !changed ? stored : saveDay({ date, ...changed });
  });

/** Saves what she says about her bleeding. */
export const useAnswerBleeding = () =>
  useChange(
    'day',
    ({ date, answer }: { date: string; answer: BleedingAnswer }) =>
      changeDay({
        date,
        change(stored) {
          const bleeding = answer(stored ?? NOTHING_SAID);
          return stored && isSameBleeding(stored, bleeding) ? null : bleeding;
        },
      }),
    { write: keepDay },
  );

const saveDay = async ({ date, ...change }: DailyLogChange) =>
  asSavedDay({ date, ...(await apiClient.put<object>(path`/daily-logs/${date}`, change)).data })!;

function keepDay(cache: QueryClient, saved: SavedDailyLog): void {
  cache.setQueryData(dailyLogQuery(saved.date).queryKey, saved);
  tellOfDay(saved);
}

export const useDeleteDailyLog = () =>
  useChange('day', async (date: string) => void (await apiClient.delete(path`/daily-logs/${date}`)), {
    write(cache, _nothing, date) {
      resetRecords(cache, dailyLogQuery(date).queryKey);
      tellOfDay({ date, bleedingIntensity: null, temperature: null });
    },
  });

/** What others keep a copy of. */
export type CopiedDay = Pick<DailyLog, 'date' | 'bleedingIntensity' | 'temperature'>;

const followers = new Set<(day: CopiedDay) => void>();
const tellOfDay = (day: CopiedDay) => followers.forEach((follow) => follow(day));

/** Calls `follow` with each day that she saves or deletes, on whatever screen. To ask for it twice changes nothing. */
export const followDays = (follow: (day: CopiedDay) => void): void => void followers.add(follow);

export const useUploadTestPhoto = () =>
  useNewTest(({ date, photo, testType, lineIntensity, notes }: TestResult & { photo: LocalFile }) =>
    upload<TestPhoto>({
      url: path`/daily-logs/${date}/test-photos`,
      fields: {
        photo,
        testType,
        ...(lineIntensity !== null && { lineIntensity: String(lineIntensity) }),
        ...(notes && { notes }),
      },
    }),
  );

export const useCreateTestResult = () =>
  useNewTest(
    async ({ date, ...result }: TestResult) =>
      (await apiClient.post<TestPhoto>(path`/daily-logs/${date}/test-results`, result)).data,
  );

const useNewTest = <Test extends TestResult & { photo?: LocalFile }>(
  send: (test: Test) => Promise<TestPhoto>,
) =>
  useChange('testResult', (test: Test) =>
    inTurn('tests', () =>
      createOnce({
        what: { ...test, photo: test.photo?.uri },
        send: () => send(test),
        list: async () => (await readDay(test.date))?.testPhotos ?? [],
      }),
    ),
  );

export const useDeleteTestPhoto = () =>
  useChange('testResult', async (id: string) => {
    const isGone = (status: number) => status < 300 || status === 404; // perhaps from another device
    await apiClient.delete(path`/daily-logs/test-photos/${id}`, { validateStatus: isGone });
  });
