import {
  focusManager,
  hashKey,
  IsRestoringProvider,
  MutationCache,
  QueryClient,
  QueryClientProvider,
  type Query,
  type QueryKey,
} from '@tanstack/react-query';
import type { ReactNode } from 'react';

import { getHttpStatus } from './httpStatus';
import { CURRENT_USER_KEY } from './queryKeys';

const MINUTE = 60_000;

/** How long an answer counts as fresh. */
export const StaleTimes = {
  STATIC: 30 * MINUTE,
  SEMI_STATIC: 10 * MINUTE,
  DYNAMIC: 5 * MINUTE,
  REALTIME: MINUTE / 2,
} as const;

const TIER_BY_DOMAIN: Record<string, number> = {
  'log-options': StaleTimes.STATIC,
  'log-fields': StaleTimes.STATIC,
  'enum-translations': StaleTimes.STATIC,
  auth: StaleTimes.SEMI_STATIC,
  preferences: StaleTimes.SEMI_STATIC,
  gamification: StaleTimes.SEMI_STATIC,
  articles: StaleTimes.SEMI_STATIC,
};

export function getStaleTimeForKey([domain]: readonly unknown[]): number {
  const tier = typeof domain === 'string' && Object.hasOwn(TIER_BY_DOMAIN, domain) && TIER_BY_DOMAIN[domain];
  return tier || StaleTimes.DYNAMIC;
}

const MAX_RETRIES = 2;
const FINAL_STATUSES = [401, 403, 404];

function shouldRetry(retries: number, failure: unknown): boolean {
  const status = getHttpStatus(failure);
  return !(status && FINAL_STATUSES.includes(status)) && retries < MAX_RETRIES;
}

let refusal: string | null = null;

/** From now on every new write fails at once with this message. Null lets them through again. Reading goes on. */
export function refuseWrites(message: string | null): void {
  refusal = message;
}

/** Every mutation asks by itself. Whoever writes in another way asks first. */
export function mayWriteOrThrow(): void {
  if (refusal !== null) throw new Error(refusal);
}

const mutationCache = new MutationCache({ onMutate: mayWriteOrThrow });

/**
 * One press may make several changes in a row, such as a day and then its test. This many settled promises are more than enough
 * for the next to begin. A timer would be simpler, but a phone in the background runs none.
 */
const STEPS_TO_NEXT_CHANGE = 100;

/**
 * Settles when no change of hers is on its way any more, or waits for its turn. Answers whether all were stored. Each ends by
 * the time limit of its own requests.
 */
export function untilChangesEnd(): Promise<boolean> {
  return new Promise((resolve) => {
    let areStored = true;
    const check = async () => {
      for (let step = 0; step < STEPS_TO_NEXT_CHANGE; step++) await Promise.resolve();
      if (queryClient.isMutating() > 0) return;
      stop();
      resolve(areStored);
    };
    const stop = mutationCache.subscribe((event) => {
      if (event.type === 'updated' && event.action.type === 'error') areStored = false;
      void check();
    });
    void check();
  });
}

/** The app's one store of the service's answers. It holds the records of the signed-in user and of nobody else. */
export const queryClient = new QueryClient({
  mutationCache,
  defaultOptions: {
    // "always": whether the network can be reached is for the request to find out, not for the browser's guess
    queries: {
      networkMode: 'always',
      staleTime: StaleTimes.DYNAMIC,
      gcTime: 24 * 60 * MINUTE,
      retry: shouldRetry,
    },
    mutations: { networkMode: 'always' },
  },
});

// The root layout tells when the app is in front. With the library's own listener a return would fetch twice.
focusManager.setEventListener(() => () => {});

export const reportAppFocus = (isFocused: boolean): void => focusManager.setFocused(isFocused);

/**
 * Drops the records under a key, or all of them but who she is, while she stays signed in. Removing them alone would not
 * render the mounted screens again: they would go on showing what is gone. Here they fetch anew.
 */
export function resetRecords(cache: QueryClient, queryKey?: QueryKey): void {
  const isMeant = ({ queryHash }: Query) => queryHash !== hashKey(CURRENT_USER_KEY);
  cache.removeQueries({ queryKey, type: 'inactive', predicate: isMeant });
  void cache.resetQueries({ queryKey, predicate: isMeant });
  if (!queryKey) void cache.invalidateQueries({ queryKey: CURRENT_USER_KEY });
}

/** While its value is true, what reads records inside of it fetches none. Then what has become stale is fetched. */
export const PauseReading = IsRestoringProvider;

export function ApiProvider({ children }: { children: ReactNode }) {
  return <QueryClientProvider client={queryClient}>{children}</QueryClientProvider>;
}
