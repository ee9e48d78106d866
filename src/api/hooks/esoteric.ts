/*
 * Runs the personality test as a chat with the service and reads the biorhythms and the daily
 * summary. A test begins with a start call, whose sessionId has to go along with each message,
 * until a reply carries the result. That result is written straight into the cache entry that the
 * result query reads. The birth date and the dismissed discovery are changes to her account, and
 * the birth date is also patched into the cached user.
 */
import { ZODIAC_SYMBOLS, type Biorhythm, type ZodiacSign } from '@ambrel/domain';
import { useQuery } from '@tanstack/react-query';

import { useChange, useRequest } from '../changes';
import { apiClient } from '../client';
import { path } from '../path';
import { StaleTimes } from '../queryCache';
import { ESOTERIC_KEY, PERSONALITY_KEY } from '../queryKeys';
import { read, readAnswer } from '../read';
import { day, flag, list, needed, number, oneOf, optional, or, record, text } from '../records';
import { patchUser } from './account';

/**
 * Shared by useSendMbtiMessage, which writes the entry, and useMbtiResult, which reads it. If the
 * two keys differed, a finished type would land where no hook here looks. PERSONALITY_KEY comes
 * first, so a match by that prefix finds the result too.
 */
const RESULT_KEY = [...PERSONALITY_KEY, 'result'];

export interface MbtiMessage {
  id: string;
  role: 'user' | 'assistant';
  content: string;
}

export interface MbtiSession {
  sessionId: string;
  /** What was said in a test already under way, the oldest first. Then `message` is not shown. */
  history?: MbtiMessage[];
  message?: MbtiMessage;
}

/**
 * A role that is neither of the two is read as 'assistant', so such a message is not taken for her
 * own words.
 */
const asMbtiMessage = record<MbtiMessage>({
  id: needed(text),
  role: or(oneOf(['user', 'assistant']), 'assistant'),
  content: needed(text),
});

const asMbtiSession = record<MbtiSession>({
  sessionId: needed(text),
  history: list(asMbtiMessage),
  message: optional(asMbtiMessage),
});

export type MbtiLetter = 'E' | 'I' | 'S' | 'N' | 'T' | 'F' | 'J' | 'P';

export interface MbtiResult {
  /** Four letters, "INFJ" for one. */
  type: string;
  scores?: Partial<Record<MbtiLetter, number>>;
}

/**
 * Only the type is needed. Each letter is optional on its own, so a result may come with some
 * scores or with none, and readers must not count on a number for every letter.
 */
const asMbtiResult = record<MbtiResult>({
  type: needed(text),
  scores: optional(
    record<Partial<Record<MbtiLetter, number>>>({
      E: optional(number),
      I: optional(number),
      S: optional(number),
      N: optional(number),
      T: optional(number),
      F: optional(number),
      J: optional(number),
      P: optional(number),
    }),
  ),
});

export interface MbtiReply {
  message?: MbtiMessage;
  completed: boolean;
  /** Present when the test is completed. */
  result?: MbtiResult;
}

const asMbtiReply = record<MbtiReply>({
  message: optional(asMbtiMessage),
  completed: flag,
  result: optional(asMbtiResult),
});

/**
 * Also resumes: if she left a test under way, the answer brings its history. The session is handed
 * to the caller and not written into the cache here, so the caller has to keep the sessionId for
 * the messages that follow.
 */
export const useStartMbtiTest = () =>
  useRequest(async () =>
    readAnswer((await apiClient.post<unknown>('/esoteric/mbti/start')).data, needed(asMbtiSession)),
  );

export const useSendMbtiMessage = () =>
  useChange(
    'personality',
    async ({ sessionId, content }: { sessionId: string; content: string }) =>
      readAnswer(
        (await apiClient.post<unknown>(path`/esoteric/mbti/${sessionId}/message`, { content })).data,
        needed(asMbtiReply),
      ),
    {
      // Replies in the middle of a test have no result and leave the cached entry alone, so an
      // earlier result stays until a new one is there.
      write(cache, { result }) {
        if (result) cache.setQueryData(RESULT_KEY, result); // later it would take a picture away that she is looking at
      },
    },
  );

export const useMbtiResult = () =>
  useQuery({
    queryKey: RESULT_KEY,
    queryFn: () => read('/esoteric/mbti/result', asMbtiResult),
  });

/** The day as an instant, or null to forget it. */
export const useUpdateBirthDate = () =>
  useChange(
    'birthDate',
    async (body: { birthDate: string | null }) => void (await apiClient.patch('/users/me/birth-date', body)),
    { write: (cache, _answer, { birthDate }) => patchUser(cache, { birthDate }) },
  );

/** She doesn't want to be asked about the esoteric extras again. */
export const useDismissDiscovery = () =>
  useChange('preferences', async () => void (await apiClient.post('/users/me/dismiss-discovery')));

export type BiorhythmOfDay = { date: string } & Biorhythm;

/**
 * Shared by the days of a month and the summary, so both ask for the same three numbers. None has
 * a fallback, since a 0 would pass for a real value in the middle of the range.
 */
const BIORHYTHM = { physical: needed(number), emotional: needed(number), intellectual: needed(number) };
const asBiorhythmOfDay = record<BiorhythmOfDay>({ date: needed(day), ...BIORHYTHM });

/** The days of a month, "2024-03" for one. */
export const useBiorhythms = ({ month, enabled = true }: { month: string; enabled?: boolean }) =>
  useQuery({
    queryKey: [...ESOTERIC_KEY, 'biorhythms', month],
    // The month is both the parameter and a part of the key, so each month is cached by itself. An
    // empty month sends nothing.
    queryFn: () => read('/esoteric/biorhythms', list(asBiorhythmOfDay), { month }),
    staleTime: StaleTimes.SEMI_STATIC,
    enabled: enabled && month !== '',
  });

export interface EsotericSummary {
  zodiacSign: ZodiacSign;
  lifePathNumber: number;
  personalDayNumber: number;
  /** From -100 to 100. */
  biorhythms: Biorhythm;
}

/**
 * The accepted signs are the keys of ZODIAC_SYMBOLS, so a sign that reaches a screen has a symbol
 * there. The cast is needed because Object.keys is typed as string[].
 */
const asSummary = record<EsotericSummary>({
  zodiacSign: needed(oneOf(Object.keys(ZODIAC_SYMBOLS) as ZodiacSign[])),
  lifePathNumber: needed(number),
  personalDayNumber: needed(number),
  biorhythms: needed(record<Biorhythm>(BIORHYTHM)),
});

/** Null without a birth date. */
export const useDailySummary = ({ enabled = true } = {}) =>
  useQuery({
    queryKey: [...ESOTERIC_KEY, 'daily-summary'],
    queryFn: () => read('/esoteric/daily-summary', asSummary),
    staleTime: StaleTimes.SEMI_STATIC,
    enabled,
  });
