import {
  useMutation, // eslint-disable-line no-restricted-imports -- everyone else has it from here
  useMutationState,
  useQueryClient,
  type Query,
  type QueryClient,
  type QueryKey,
} from '@tanstack/react-query';

import { queryClient } from './queryCache';
import * as keys from './queryKeys';
import { currentSession } from './requestContext';

/** What the service works out from her bleeding, her methods and her stage of life. */
const CYCLE = [keys.CYCLES_KEY, keys.PREDICTIONS_KEY, keys.CALENDAR_KEY, keys.INSIGHTS_KEY];

const DAY = [
  keys.DAILY_LOGS_KEY,
  ...CYCLE,
  keys.GAMIFICATION_KEY,
  keys.PILL_KEY, // the day's pill stands in its log
  keys.WEIGHT_CORRIDOR_KEY,
  keys.PERIOD_RETURN_CHECK_KEY,
];

/** Whether she tracks, is pregnant or has given birth. It decides what Today, the log and the calendar are about. */
const STAGE = [
  keys.CURRENT_USER_KEY,
  keys.LOG_FIELDS_KEY,
  keys.PREGNANCY_KEY,
  keys.CHECKLIST_KEY,
  keys.WEIGHT_CORRIDOR_KEY,
  keys.BUMP_PHOTOS_KEY,
  keys.KICKS_KEY,
  keys.CONTRACTIONS_KEY,
  keys.BABY_KEY,
  keys.PERIOD_RETURN_CHECK_KEY,
  keys.GAMIFICATION_KEY,
  keys.INBOX_KEY, // nothing there may speak of a pregnancy that was lost
  ...CYCLE,
];

/** This fact changes these records. Every mutation names its fact, so that no screen has to know who reads it. */
const CHANGES = {
  day: DAY,
  newDay: [
    ...CYCLE,
    keys.GAMIFICATION_KEY,
    keys.PARTNERS_KEY,
    keys.PREGNANCY_KEY,
    keys.CHECKLIST_KEY,
    keys.PERIOD_RETURN_CHECK_KEY,
  ],
  testResult: [keys.DAILY_LOGS_KEY, keys.CALENDAR_KEY, keys.GAMIFICATION_KEY],
  healthSamples: [...DAY, keys.HEALTH_STATE_KEY], // the readings go into the days that lack them
  healthDirections: [keys.HEALTH_DIRECTIONS_KEY],
  logFields: [keys.LOG_FIELDS_KEY],
  logOptions: [keys.LOG_OPTIONS_KEY],

  goal: STAGE,
  pregnancy: STAGE,
  periodReturn: [...STAGE, ...DAY], // the day of bleeding is in her log now, and a new cycle begins with it
  periodReturnDismissed: [keys.PERIOD_RETURN_CHECK_KEY],
  onboarding: [...STAGE, ...DAY, keys.PREFERENCES_KEY, keys.CONTRACEPTION_KEY, keys.MEDICATIONS_KEY],

  checklist: [keys.CHECKLIST_KEY],
  bumpPhotos: [keys.BUMP_PHOTOS_KEY],
  kickSession: [keys.KICKS_KEY],
  kick: [keys.ACTIVE_KICKS_KEY],
  contractionSession: [keys.CONTRACTIONS_KEY],
  contraction: [keys.ACTIVE_CONTRACTIONS_KEY],
  baby: [keys.BABY_KEY],
  moodCheck: [keys.MOOD_CHECK_KEY],

  medication: [keys.MEDICATIONS_KEY, keys.INTAKES_KEY, keys.GAMIFICATION_KEY, keys.CALENDAR_KEY],
  contraceptionMethod: [keys.CONTRACEPTION_KEY, keys.GAMIFICATION_KEY, ...CYCLE],
  contraceptionEvent: [keys.METHOD_EVENTS_KEY, keys.METHODS_KEY],
  pill: [keys.PILL_KEY, keys.DAILY_LOGS_KEY, keys.GAMIFICATION_KEY, keys.CALENDAR_KEY],
  emergencyDose: [keys.EMERGENCY_STATUS_KEY, keys.EMERGENCY_DOSES_KEY],

  name: [keys.CURRENT_USER_KEY, keys.LEADERBOARD_KEY],
  birthDate: [keys.CURRENT_USER_KEY, keys.PREFERENCES_KEY, keys.ESOTERIC_KEY],
  preferences: [keys.PREFERENCES_KEY],
  savedPreferences: [],
  mutedTypes: [keys.INBOX_KEY], // the list leaves them out, and so does the badge
  /** The texts that the service writes in the app's language. */
  language: [keys.ARTICLES_KEY, keys.INSIGHTS_KEY, keys.GAMIFICATION_KEY, keys.CHECKLIST_KEY],
  consent: [keys.CONSENT_HISTORY_KEY],
  aiConsent: [keys.CONSENT_HISTORY_KEY, keys.AI_KEY],
  telegramLink: [],
  avatar: [],
  personality: [keys.PERSONALITY_KEY],
  savedArticle: [keys.SAVED_ARTICLES_KEY],
  allRecords: [],

  inbox: [keys.INBOX_KEY],
  partners: [keys.PARTNERS_KEY, keys.INSIGHTS_KEY], // a man's insight is about his partner
  inviteCode: [keys.INVITE_CODE_KEY],
  quest: [keys.GAMIFICATION_KEY],
  leaderboard: [keys.LEADERBOARD_KEY],
} satisfies Record<string, QueryKey[]>;

export type Fact = keyof typeof CHANGES;

/** What the hooks of these facts bring up to date by themselves, as long as they hear how it went. */
const KNOWN_BY_ANSWER: Partial<Record<Fact, QueryKey[]>> = {
  savedPreferences: [keys.PREFERENCES_KEY, keys.INBOX_KEY],
  consent: [keys.CONSENT_KEY],
  aiConsent: [keys.AI_CONSENT_KEY],
  telegramLink: [keys.TELEGRAM_KEY],
  avatar: [keys.CURRENT_USER_KEY],
  savedArticle: [keys.ARTICLES_KEY],
  allRecords: [[]], // whatever there is
};

/** Fetched again also while no screen shows them: the next one to open must not begin with what was. */
const AT_ONCE: QueryKey[] = [keys.PREDICTIONS_KEY, keys.CURRENT_USER_KEY];

/** Brings up to date all that follows from a fact. Started, not awaited: nobody waits for it with a spinner. */
export const refreshAfter = (cache: QueryClient, fact: Fact): void => refresh(cache, fact, CHANGES[fact]);

function refresh(cache: QueryClient, fact: Fact, queryKeys: QueryKey[]): void {
  for (const queryKey of new Set(queryKeys)) {
    const isAtOnce = fact === 'onboarding' || AT_ONCE.includes(queryKey);
    void cache.invalidateQueries({ queryKey, refetchType: isAtOnce ? 'all' : 'active' });
  }
}

/**
 * A change that no screen makes: an answer on a notification, or the readings of her phone. A failure doesn't say that nothing
 * was stored. A sign-out waits for it as for any other.
 */
export async function change<Answer>(fact: Fact, send: () => Promise<Answer>): Promise<Answer> {
  try {
    return await queryClient.getMutationCache().build(queryClient, { mutationFn: send }).execute(undefined);
  } finally {
    refreshAfter(queryClient, fact);
  }
}

interface ChangeOptions<Answer, Variables> {
  /** Puts the answer into the cache where it is the new record itself. */
  write?: (cache: QueryClient, answer: Answer, variables: Variables) => void;
  /** Shows the change before it is stored, and takes it back (`isWanted` is false) when it failed. */
  preview?: (cache: QueryClient, variables: Variables, isWanted: boolean) => void;
}

/**
 * Changes something that the service stores, then refreshes what follows from it.
 *
 * A failure doesn't say that nothing was stored: the answer may have got lost, or the service have stumbled halfway. What is
 * stored is fetched, or she would make the change once more.
 */
export function useChange<Answer, Variables = void>(
  fact: Fact,
  send: (variables: Variables) => Promise<Answer>,
  { write, preview }: ChangeOptions<Answer, Variables> = {},
) {
  const cache = useQueryClient();
  const all = [...CHANGES[fact], ...(KNOWN_BY_ANSWER[fact] ?? [])];
  return useMutation({
    mutationFn: (variables: Variables) => send(variables),
    onMutate: async (variables) => {
      if (!preview) return;
      // What is being read would bring back how it was. A first reading goes on: its screen has nothing else to show.
      const isRead = ({ state }: Query) => state.data !== undefined;
      await Promise.all(all.map((queryKey) => cache.cancelQueries({ queryKey, predicate: isRead })));
      preview(cache, variables, true);
    },
    onSuccess: (answer, variables) => {
      write?.(cache, answer, variables);
      refreshAfter(cache, fact);
    },
    onError: (_failure, variables) => {
      preview?.(cache, variables, false);
      refresh(cache, fact, all);
    },
  });
}

/** The changes that no writing has taken along yet, by session and name. */
const waiting = new Map<string, { changes: unknown[]; end: Promise<unknown> }>();

/**
 * One writing for all that she changes until `send` calls `take`. What comes later goes with the next. When it fails, only the
 * first change fails with it, or she would be told of each.
 */
function sendTogether<Change>(
  name: string,
  change: Change,
  send: (take: () => Change[]) => Promise<unknown>,
): Promise<unknown> {
  const key = `${currentSession()} ${name}`;
  const next = waiting.get(key);
  if (next) {
    next.changes.push(change);
    return next.end.catch(() => {});
  }
  const changes = [change];
  const take = () => {
    if (waiting.get(key)?.changes === changes) waiting.delete(key);
    return changes;
  };
  const end = Promise.resolve(take).then(send).finally(take); // also when it failed before it took them
  waiting.set(key, { changes, end });
  return end;
}

/**
 * Sends changes that show from the first moment on: `underWay` are those that stand over what the service keeps, the latest
 * last. Their name lets a screen find them again to which she comes back meanwhile.
 */
export function useShownChanges<Change>(name: string, send: (take: () => Change[]) => Promise<unknown>) {
  const mutationKey = [name];
  const { mutateAsync } = useMutation({
    mutationKey,
    mutationFn: (change: Change) => sendTogether(name, change, send),
  });
  const underWay = useMutationState({
    filters: { mutationKey, status: 'pending' },
    select: ({ state }) => state.variables as Change,
  });
  return { underWay, send: mutateAsync };
}

/** Asks the service for something that changes no record: to let her in, or to read a text aloud. */
export const useRequest = <Answer, Variables = void>(send: (variables: Variables) => Promise<Answer>) =>
  useMutation({ mutationFn: (variables: Variables) => send(variables) });
