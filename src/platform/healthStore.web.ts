import type { HealthConnectRecord, HealthStore, RecordResult, RecordType } from './healthRecords';

interface StoredRecord extends Record<string, unknown> {
  time?: string;
  startTime?: string;
}

/** What a developer or a test puts into the browser's storage as the phone's health data. */
export interface HealthStoreContent {
  /** The kinds of record that she allows, to read and to write. */
  granted: string[];
  /** By kind, in the form in which the phone's own store answers. */
  records: Record<string, StoredRecord[]>;
  /** The kinds whose records can't be read. */
  fails: string[];
  written: HealthConnectRecord[];
}

export const HEALTH_STORE_KEY = 'health-store';

const PAGE_SIZE = 1000;
const MINUTE = 60_000;
const HISTORY_MS = 30 * 24 * 60 * MINUTE;

/** A browser has no health data. With this entry in its storage it acts as a phone that has, rules included. */
export const healthStore: HealthStore = {
  getSdkStatus: async () => (content() ? 3 : 1),

  async initialize() {
    isInitialized = true;
    return true;
  },

  getGrantedPermissions: async () => permissions(),
  requestPermission: async () => permissions(),

  async readRecords<Type extends RecordType>(type: Type, { timeRangeFilter, pageToken }: ReadOptions) {
    const { granted, records, fails } = open();
    if (fails.includes(type)) throw new Error(`${type} can't be read`);
    if (!granted.includes(type)) throw new Error(`${type} may not be read`);

    const [from, to] = [startOf(timeRangeFilter), endOf(timeRangeFilter)];
    const isOld = Date.now() - from > HISTORY_MS + MINUTE;
    if (isOld && !granted.includes('ReadHealthDataHistory')) throw new Error('Older than 30 days');

    const found = (records[type] ?? []).filter(({ time, startTime }) => {
      const instant = Date.parse(time ?? startTime ?? '') || from;
      return instant >= from && instant < to;
    });
    const start = Number(pageToken ?? 0);
    const end = start + PAGE_SIZE;
    return {
      records: found.slice(start, end) as object[] as RecordResult<Type>[],
      ...(end < found.length && { pageToken: String(end) }),
    };
  },

  async insertRecords(records) {
    const store = open();
    for (const record of records) {
      mayWrite(store, record.recordType);
      if ('time' in record && Date.parse(record.time) > Date.now()) throw new Error('From the future');
    }
    const ids = records.map(idOf);
    const kept = store.written.filter((record) => !idOf(record) || !ids.includes(idOf(record)));
    keep({ ...store, written: [...kept, ...records] });
  },

  async deleteRecords(type, ids) {
    const store = open();
    mayWrite(store, type);
    const isMeant = (record: HealthConnectRecord) =>
      record.recordType === type && (!ids || ids.includes(idOf(record) ?? ''));
    keep({ ...store, written: store.written.filter((record) => !isMeant(record)) });
  },
};

function mayWrite({ granted }: HealthStoreContent, type: RecordType): void {
  if (!granted.includes(type)) throw new Error(`${type} may not be written`);
}

const keep = (store: HealthStoreContent) => localStorage.setItem(HEALTH_STORE_KEY, JSON.stringify(store));

type ReadOptions = Parameters<HealthStore['readRecords']>[1];
type TimeRange = ReadOptions['timeRangeFilter'];

let isInitialized = false;

/** A record with the same id of ours takes the place of the first. */
const idOf = ({ metadata }: HealthConnectRecord) => metadata?.clientRecordId;

const startOf = (range: TimeRange) => ('startTime' in range ? Date.parse(range.startTime) : 0);
const endOf = (range: TimeRange) => ('endTime' in range ? Date.parse(range.endTime) : Infinity);

function content(): HealthStoreContent | null {
  const stored = localStorage.getItem(HEALTH_STORE_KEY);
  return stored && { granted: [], records: {}, fails: [], written: [], ...JSON.parse(stored) };
}

function open(): HealthStoreContent {
  const store = content();
  if (!store || !isInitialized) throw new Error('The health store is not initialized');
  return store;
}

const permissions = () =>
  open().granted.flatMap((recordType) => ['read', 'write'].map((accessType) => ({ accessType, recordType })));
