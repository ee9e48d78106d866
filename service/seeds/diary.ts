import type { Account } from '../accounts/accounts';
import type { Service } from '../types';

/** Where a story is written: whose it is and which day it ends on. */
export interface Diary {
  service: Service;
  owner: string;
  today: string;
}

/** An account to try the app with: who she is and, where she has one, what she has written down. */
export interface DemoAccount {
  email: string;
  about: string;
  profile: Partial<Account>;
  story?: (diary: Diary) => void;
  /** How long she has had the account. */
  days?: number;
  /** Has agreed to let the assistant read her diary. */
  usesAssistant?: boolean;
}
