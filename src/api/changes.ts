import { useMutation, useQueryClient, type QueryClient, type QueryKey } from '@tanstack/react-query';

import { getHttpStatus } from './httpStatus';
import * as keys from './queryKeys';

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
  mutedTypes: [keys.INBOX_KEY], // the list leaves them out, and so does the badge
  /** The texts that the service writes in the app's language. */
  language: [keys.ARTICLES_KEY, keys.INSIGHTS_KEY, keys.GAMIFICATION_KEY, keys.CHECKLIST_KEY],
  consent: [keys.CONSENT_HISTORY_KEY],
  aiConsent: [keys.CONSENT_HISTORY_KEY, keys.AI_KEY],
  personality: [keys.PERSONALITY_KEY],

  inbox: [keys.INBOX_KEY],
  partners: [keys.PARTNERS_KEY, keys.INSIGHTS_KEY], // a man's insight is about his partner
  inviteCode: [keys.INVITE_CODE_KEY],
  quest: [keys.GAMIFICATION_KEY],
  leaderboard: [keys.LEADERBOARD_KEY],
} satisfies Record<string, QueryKey[]>;

export type Fact = keyof typeof CHANGES;

/** Fetched again also while no screen shows them: the next one to open must not begin with what was. */
const AT_ONCE: QueryKey[] = [keys.PREDICTIONS_KEY, keys.CURRENT_USER_KEY];

/** Brings up to date all that follows from a fact. Started, not awaited: nobody waits for it with a spinner. */
export function refreshAfter(cache: QueryClient, fact: Fact): void {
  for (const queryKey of new Set<QueryKey>(CHANGES[fact])) {
    const isAtOnce = fact === 'onboarding' || AT_ONCE.includes(queryKey);
    void cache.invalidateQueries({ queryKey, refetchType: isAtOnce ? 'all' : 'active' });
  }
}

/**
 * A mutation: sends what she changed, then refreshes what follows from it. `write` puts the answer into the cache where
 * it is the new record itself. Changes of one `queue` are sent one after the other.
 *
 * A failure without a status says only that no answer came. The change may be stored all the same: what follows from it is
 * fetched, or she would make it once more.
 */
export function useChange<Answer, Variables = void>(
  fact: Fact,
  send: (variables: Variables) => Promise<Answer>,
  write?: (cache: QueryClient, answer: Answer, variables: Variables) => void,
  queue?: string,
) {
  const cache = useQueryClient();
  return useMutation({
    mutationFn: (variables: Variables) => send(variables),
    scope: queue === undefined ? undefined : { id: queue },
    onSuccess: (answer, variables) => {
      write?.(cache, answer, variables);
      refreshAfter(cache, fact);
    },
    onError: (failure) => {
      if (getHttpStatus(failure) === undefined) refreshAfter(cache, fact);
    },
  });
}
