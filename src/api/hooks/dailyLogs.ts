import type {
  BleedingIntensity,
  CervicalMucus,
  CervixFirmness,
  CervixHeight,
  CervixOpenness,
  FetalMovement,
  Nausea,
  PartnerType,
  ProtectionType,
  Swelling,
  TestPhotoType,
} from '@ambrel/domain';
import { queryOptions, useQuery } from '@tanstack/react-query';

import type { LocalFile } from '@/platform/localFile';
import { useChange } from '../changes';
import { apiClient } from '../client';
import { path } from '../path';
import { resetRecords } from '../queryCache';
import { DAILY_LOGS_KEY } from '../queryKeys';
import { read } from '../read';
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
  protectionType: entry.protectionType,
  orgasm: entry.orgasm,
  partnerId: entry.partnerId,
  partnerType: entry.partnerType,
});

export interface TestPhoto {
  id: string;
  testType: TestPhotoType;
  /** Valid for an hour. Empty for a test without a picture. */
  imageUrl: string;
  lineIntensity: number | null;
  notes: string | null;
}

/** Everything she wrote down for one day. */
export interface DailyLog {
  date: string;
  bleedingIntensity: BleedingIntensity | null;
  temperature: number | null;
  cervicalMucus: CervicalMucus | null;
  cervixHeight: CervixHeight | null;
  cervixFirmness: CervixFirmness | null;
  cervixOpenness: CervixOpenness | null;
  symptoms: SymptomEntry[];
  moods: MoodEntry[];
  stressLevel: number | null;
  stressTags: string[];
  sexualActivities: SexualActivityEntry[];
  testPhotos: TestPhoto[];
  contraceptionIntake: { taken: boolean } | null;
  isPeriodStart: boolean | null;
  noBleedingConfirmed: boolean;
  notes: string | null;
  weightKg: number | null;
  /** A second weight that other sources write; ours is `weightKg`. */
  weight: number | null;
  bloodPressureSys: number | null;
  bloodPressureDia: number | null;
  swelling: Swelling | null;
  nausea: Nausea | null;
  fetalMovement: FetalMovement | null;
}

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

/** A day and what changes about it: an absent field keeps its value, null clears it, a list replaces the stored one. */
export type DailyLogChange = { date: string } & Partial<Omit<DailyLog, 'date' | 'testPhotos' | 'weight'>>;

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

export const dailyLogQuery = (date: string) =>
  queryOptions({
    queryKey: [...DAILY_LOGS_KEY, date],
    queryFn: () => read<DailyLog | null>(path`/daily-logs/${date}`),
    staleTime: 50 * 60_000, // shorter than the life of the picture links in it
  });

export const useDailyLog = (date: string, { enabled = true } = {}) =>
  useQuery({ ...dailyLogQuery(date), enabled: enabled && date !== '' });

/** For whoever sends back a list of the day changed by one entry: what another device wrote must be in it. */
export function useFreshDailyLog(date: string) {
  const query = useQuery({ ...dailyLogQuery(date), enabled: date !== '', refetchOnMount: 'always' });
  return { data: query.data, isFresh: query.isFetchedAfterMount && query.isSuccess };
}

export const useDailyLogs = (range?: DailyLogRange) =>
  useQuery({
    queryKey: [...DAILY_LOGS_KEY, range],
    queryFn: () => read<DailyLog[]>('/daily-logs', range),
    staleTime: 0,
  });

export const useUpsertDailyLog = () =>
  useChange(
    'day',
    async ({ date, ...change }: DailyLogChange) =>
      (await apiClient.put<SavedDailyLog>(path`/daily-logs/${date}`, change)).data,
    (cache, saved) => {
      cache.setQueryData(dailyLogQuery(saved.date).queryKey, saved);
      tellOfDay(saved);
    },
  );

export const useDeleteDailyLog = () =>
  useChange(
    'day',
    async (date: string) => void (await apiClient.delete(path`/daily-logs/${date}`)),
    (cache, _nothing, date) => {
      resetRecords(cache, dailyLogQuery(date).queryKey);
      tellOfDay({ date, bleedingIntensity: null, temperature: null });
    },
  );

/** What others keep a copy of. */
export type CopiedDay = Pick<DailyLog, 'date' | 'bleedingIntensity' | 'temperature'>;

const followers = new Set<(day: CopiedDay) => void>();
const tellOfDay = (day: CopiedDay) => followers.forEach((follow) => follow(day));

/** Tells of each day that she saves or deletes, on whatever screen. Who follows already is told once all the same. */
export const followDays = (follow: (day: CopiedDay) => void): void => void followers.add(follow);

export const useUploadTestPhoto = () =>
  useChange(
    'testResult',
    ({ date, photo, testType, lineIntensity, notes }: TestResult & { photo: LocalFile }) =>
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
  useChange(
    'testResult',
    async ({ date, ...result }: TestResult) =>
      (await apiClient.post<TestPhoto>(path`/daily-logs/${date}/test-results`, result)).data,
  );

export const useDeleteTestPhoto = () =>
  useChange('testResult', async (id: string) => {
    const isGone = (status: number) => status < 300 || status === 404; // perhaps from another device
    await apiClient.delete(path`/daily-logs/test-photos/${id}`, { validateStatus: isGone });
  });
