import { addBreadcrumb, BreadcrumbCategory, type HealthSample } from '@ambrel/api-client';
import { BleedingIntensity, formatDate, HealthSampleType } from '@ambrel/domain';

import { currentAppState } from '@/platform/appState';
import type { HealthConnectRecord, HealthPermission, RecordType } from '@/platform/healthRecords';
import { healthStore } from '@/platform/healthStore';
import { PATIENCE_MS, withTimeout } from '../withTimeout';
import { READINGS, type HealthRecord, type Reading } from './readings';

const AVAILABLE = 3;
const DAY_MS = 24 * 60 * 60_000;

const READ_PERMISSIONS: HealthPermission[] = [
  ...Object.values(READINGS).map(({ recordType }) => ({ accessType: 'read', recordType }) as const),
  { accessType: 'read', recordType: 'BackgroundAccessPermission' },
  { accessType: 'read', recordType: 'ReadHealthDataHistory' },
];
const WRITE_PERMISSIONS: HealthPermission[] = [
  { accessType: 'write', recordType: 'MenstruationFlow' },
  { accessType: 'write', recordType: 'BasalBodyTemperature' },
];

/** In the store's own code. 0 is a flow of unspecified strength. */
const FLOWS: Record<BleedingIntensity, number> = {
  [BleedingIntensity.SPOTTING]: 0,
  [BleedingIntensity.LIGHT]: 1,
  [BleedingIntensity.MEDIUM]: 2,
  [BleedingIntensity.HEAVY]: 3,
};
const MOUTH = 4;
const MANUAL_ENTRY = 3;

/** Health Connect, the health data of an Android phone. Nothing else of ours talks to it. */
export const androidProvider = {
  async isAvailable(): Promise<boolean> {
    try {
      return (await healthStore.getSdkStatus()) === AVAILABLE;
    } catch {
      return false;
    }
  },

  /** True when she lets us read anything at all. */
  async requestPermissions(): Promise<boolean> {
    return readableTypes(await ask('read', READ_PERMISSIONS)).length > 0;
  },

  /** True when this kind may be written now. */
  async requestWritePermissions(type: HealthSampleType): Promise<boolean> {
    const granted = await ask('write', [...READ_PERMISSIONS, ...WRITE_PERMISSIONS]);
    return isGranted(granted, 'write', READINGS[type].recordType);
  },

  /** The kinds that she lets us read. */
  getReadableTypes: async (): Promise<HealthSampleType[]> => readableTypes(await getGranted()),

  canReadInBackground: async (): Promise<boolean> =>
    isGranted(await getGranted(), 'read', 'BackgroundAccessPermission'),

  /**
   * Rejects when the store does. What she hasn't allowed is no failure: there is nothing of it. What we wrote ourselves is
   * left out unless it is asked for. However long it takes: a month of heart rates has many pages.
   */
  async readSamples(type: HealthSampleType, since: Date, { withOurs = false } = {}): Promise<HealthSample[]> {
    const reading = READINGS[type];
    if (!isGranted(await withTimeout(getGranted(), PATIENCE_MS), 'read', reading.recordType)) return [];
    const records = await readRecords(reading, since);
    return records
      .filter((record) => withOurs || !isOurs(record))
      .flatMap((record) => toSample(type, record) ?? []);
  },

  writeMenstrualFlow: (date: Date, intensity: BleedingIntensity): Promise<void> =>
    write({
      recordType: 'MenstruationFlow',
      flow: FLOWS[intensity] ?? 0,
      ...momentOf(date, 12, 'flow'),
    }),

  writeBasalTemperature: (date: Date, celsius: number): Promise<void> =>
    write({
      recordType: 'BasalBodyTemperature',
      temperature: { value: celsius, unit: 'celsius' },
      measurementLocation: MOUTH,
      ...momentOf(date, 7, 'temperature'),
    }),

  deleteMenstrualFlow: (date: Date): Promise<void> => remove('MenstruationFlow', [nameOf(date, 'flow')]),

  deleteBasalTemperature: (date: Date): Promise<void> =>
    remove('BasalBodyTemperature', [nameOf(date, 'temperature')]),

  /** All that we have ever written. */
  async deleteAll(): Promise<void> {
    await Promise.all([remove('MenstruationFlow'), remove('BasalBodyTemperature')]);
  },
};

type Granted = { accessType: string; recordType: string }[];

const isGranted = (granted: Granted, access: 'read' | 'write', record: string): boolean =>
  granted.some(({ accessType, recordType }) => accessType === access && recordType === record);

const readableTypes = (granted: Granted): HealthSampleType[] =>
  Object.values(HealthSampleType).filter((type) => isGranted(granted, 'read', READINGS[type].recordType));

async function ask(access: 'read' | 'write', permissions: HealthPermission[]): Promise<Granted> {
  if (!(await androidProvider.isAvailable())) return [];

  const isInFront = currentAppState() === 'active';
  addBreadcrumb({
    category: BreadcrumbCategory.PERMISSION,
    message: isInFront
      ? 'health permission requested'
      : 'health permission request skipped (app not foregrounded)',
    level: isInFront ? 'info' : 'warning',
    data: { access },
  });
  if (!isInFront) return [];

  try {
    return await (await openStore()).requestPermission(permissions);
  } catch {
    return [];
  }
}

async function getGranted(): Promise<Granted> {
  if (!(await androidProvider.isAvailable())) return [];
  return (await openStore()).getGrantedPermissions();
}

let opening: Promise<boolean> | null = null;

/** The store answers only after it was initialised, once in each start of the app. */
async function openStore(): Promise<typeof healthStore> {
  opening ??= healthStore.initialize();
  try {
    await opening;
  } catch (failure) {
    opening = null;
    throw failure;
  }
  return healthStore;
}

/** What is older than 30 days may be refused, since it takes a permission of its own. Then she has the rest. */
async function readRecords({ recordType }: Reading, since: Date): Promise<HealthRecord[]> {
  const now = new Date();
  try {
    return await readAllPages(recordType, since, now);
  } catch (failure) {
    if (now.getTime() - since.getTime() < 31 * DAY_MS) throw failure;
    return readAllPages(recordType, new Date(now.getTime() - 30 * DAY_MS), now);
  }
}

async function readAllPages(type: Reading['recordType'], start: Date, end: Date): Promise<HealthRecord[]> {
  const store = await openStore();
  const timeRangeFilter = {
    operator: 'between',
    startTime: start.toISOString(),
    endTime: end.toISOString(),
  } as const;

  const records: HealthRecord[] = [];
  let pageToken: string | undefined;
  do {
    const answer = store.readRecords(type, { timeRangeFilter, ...(pageToken && { pageToken }) });
    const page = await withTimeout(answer, PATIENCE_MS);
    records.push(...(page.records as object[]));
    pageToken = page.pageToken;
  } while (pageToken);
  return records;
}

function toSample(type: HealthSampleType, record: HealthRecord): HealthSample | null {
  const { valueOf, unit } = READINGS[type];
  const value = valueOf(record);
  if (value === undefined || !Number.isFinite(value)) return null;

  const timestamp = record.time ?? record.startTime ?? new Date().toISOString();
  return { type, date: formatDate(new Date(timestamp)), value, unit, timestamp };
}

const OUR_PREFIX = 'ambrel ';

const isOurs = ({ metadata }: HealthRecord) => Boolean(metadata?.clientRecordId?.startsWith(OUR_PREFIX));

const nameOf = (date: Date, kind: 'flow' | 'temperature') => `${OUR_PREFIX}${kind} ${formatDate(date)}`;

/**
 * When it was on that day, or now if that is still to come: the store takes nothing from the future. A day that she saves
 * again takes the place of what we wrote for it before.
 */
function momentOf(date: Date, hour: number, kind: 'flow' | 'temperature') {
  const moment = new Date(date).setHours(hour, 0, 0, 0);
  return {
    time: new Date(Math.min(moment, Date.now())).toISOString(),
    metadata: {
      clientRecordId: nameOf(date, kind),
      clientRecordVersion: Date.now(),
      recordingMethod: MANUAL_ENTRY,
    },
  };
}

async function write(record: HealthConnectRecord): Promise<void> {
  if (!(await androidProvider.isAvailable())) return;
  await (await openStore()).insertRecords([record]);
}

async function remove(type: RecordType, names?: string[]): Promise<void> {
  if (!(await androidProvider.isAvailable())) return;
  await (await openStore()).deleteRecords(type, names);
}
