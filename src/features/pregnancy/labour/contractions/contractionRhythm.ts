import type { Contraction } from '@ambrel/api-client';

const HOUR_MS = 60 * 60_000;

/** How long she may have rested at the beginning of the hour, and it still counts as one. */
const REST_MS = 15 * 60_000;

type FinishedContraction = Contraction & { endedAt: string; durationSeconds: number };

/** Those of which the length is known, the earliest first. */
const getCompletedContractions = (contractions: Contraction[]) =>
  contractions
    .filter(
      (contraction): contraction is FinishedContraction =>
        !!contraction.endedAt && contraction.durationSeconds != null,
    )
    .sort((a, b) => Date.parse(a.startedAt) - Date.parse(b.startedAt));

/**
 * Those of the last hour: the slow ones of the evening, or a night's sleep, say nothing of how far she is. The hour ends with
 * her latest contraction, not by the phone's clock, which may be an hour off.
 */
function getRecentContractions(contractions: Contraction[]): FinishedContraction[] {
  const completed = getCompletedContractions(contractions);
  return completed.filter((contraction) => timeBetween(contraction, completed.at(-1)!) <= HOUR_MS);
}

const timeBetween = (earlier: Contraction, later: Contraction) =>
  Date.parse(later.startedAt) - Date.parse(earlier.startedAt);

/** In whole seconds. 0 without any. */
export const computeAvgDuration = (contractions: Contraction[]): number =>
  average(getRecentContractions(contractions).map(({ durationSeconds }) => durationSeconds));

/** From the start of one to the start of the next, in whole seconds. 0 with fewer than two. */
export function computeAvgInterval(contractions: Contraction[]): number {
  const recent = getRecentContractions(contractions);
  return average(recent.slice(1).map((contraction, i) => timeBetween(recent[i]!, contraction) / 1000));
}

interface Session {
  contractions: Contraction[];
  startedAt: string;
  now: number;
}

/** The usual sign that it is time to go: every 5 minutes, a minute long, for an hour. */
export function check511({ contractions, startedAt, now }: Session) {
  const recent = getRecentContractions(contractions);
  const fiveMinApart = recent.length >= 2 && computeAvgInterval(recent) <= 300;
  const oneMinLong = recent.length >= 1 && computeAvgDuration(recent) >= 60;
  const oneHourDuration = now - Date.parse(startedAt) >= HOUR_MS && !hasJustWoken(contractions, recent);
  return { fiveMinApart, oneMinLong, oneHourDuration, is511: fiveMinApart && oneMinLong && oneHourDuration };
}

/** Two contractions after a rest are not yet an hour of them, however long ago she began to time. */
const hasJustWoken = (contractions: Contraction[], recent: FinishedContraction[]) =>
  recent.length < getCompletedContractions(contractions).length &&
  timeBetween(recent[0]!, recent.at(-1)!) < HOUR_MS - REST_MS;

const average = (values: number[]): number =>
  values.length && Math.round(values.reduce((sum, value) => sum + value, 0) / values.length);
