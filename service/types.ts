import type { IdentityProviders } from './accounts/identityProviders';
import type { Store } from './store';
import type { TestControlState } from './testState';

export interface ServiceOptions {
  /** Where records are kept. Without it they end with the process. */
  folder?: string;
  /** Answers under /__test, for tests only. */
  hasTestControls?: boolean;
  demoPassword?: string;
  /** How hard a password is to guess from its hash, and how long a sign-in takes. For tests alone. */
  passwordCost?: number;
  /** Shared with the Telegram bot. Without it nobody signs in with Telegram. */
  telegramBotSecret?: string;
  identityProviders?: IdentityProviders;
}

/** What each part of the running service finds in it. It names none of the parts, so that they can all name it. */
export interface Service {
  readonly options: ServiceOptions;
  readonly store: Store;
  readonly test: TestControlState;
  now(): Date;
  /** Back to the demo accounts as they are on the first day. */
  reset(): void;
}
