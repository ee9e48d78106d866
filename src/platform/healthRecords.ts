import type {
  HealthConnectRecord,
  Permission,
  ReadRecordsOptions,
  RecordResult,
  RecordType,
} from 'react-native-health-connect';

export type { HealthConnectRecord, ReadRecordsOptions, RecordResult, RecordType };

/** Reading in the background, and what is older than 30 days, are permissions of their own. */
export type HealthPermission =
  Permission | { accessType: 'read'; recordType: 'BackgroundAccessPermission' | 'ReadHealthDataHistory' };

/** The phone's own health data, call by call. Before `initialize` it answers to nothing but its status. */
export interface HealthStore {
  /** 3 when it can be used. */
  getSdkStatus: () => Promise<number>;
  initialize: () => Promise<boolean>;
  getGrantedPermissions: () => Promise<{ accessType: string; recordType: string }[]>;
  /** Asks her, and answers with all that is granted. */
  requestPermission: (
    permissions: HealthPermission[],
  ) => Promise<{ accessType: string; recordType: string }[]>;
  /** One page of the records; the token leads to the next. */
  readRecords: <Type extends RecordType>(
    type: Type,
    options: ReadRecordsOptions,
  ) => Promise<{ records: RecordResult<Type>[]; pageToken?: string }>;
  insertRecords: (records: HealthConnectRecord[]) => Promise<unknown>;
  /** Those of our own with these names, or all of our own. What other apps wrote stays. */
  deleteRecords: (type: RecordType, clientRecordIds?: string[]) => Promise<void>;
}
