import type { Contraction } from '@ambrel/api-client';

const HOUR_MS = 60 * 60_000;

type FinishedContraction = Contraction & { endedAt: string; durationSeconds: number };

/** Those of which the length is known. */
export const getCompletedContractions = (contractions: Contraction[]) =>
  contractions.filter(
    (contraction): contraction is FinishedContraction =>
      !!contraction.endedAt && contraction.durationSeconds != null,
  );

/** In whole seconds. 0 without any. */
export const computeAvgDuration = (contractions: Contraction[]): number =>
  average(getCompletedContractions(contractions).map(({ durationSeconds }) => durationSeconds));

/** From the start of one to the start of the next, in whole seconds. 0 with fewer than two. */
export function computeAvgInterval(contractions: Contraction[]): number {
  const starts = getCompletedContractions(contractions)
    .map(({ startedAt }) => Date.parse(startedAt))
    .sort((a, b) => a - b);
  return average(starts.slice(1).map((start, i) => (start - starts[i]!) / 1000));
}

interface Session {
  contractions: Contraction[];
  startedAt: string;
  now: number;
}

/** The usual sign that it is time to go: every 5 minutes, a minute long, for an hour. */
export function check511({ contractions, startedAt, now }: Session) {
  const completed = getCompletedContractions(contractions);
  const fiveMinApart = completed.length >= 2 && computeAvgInterval(completed) <= 300;
  const oneMinLong = completed.length >= 1 && computeAvgDuration(completed) >= 60;
  const oneHourDuration = now - Date.parse(startedAt) >= HOUR_MS;
  return { fiveMinApart, oneMinLong, oneHourDuration, is511: fiveMinApart && oneMinLong && oneHourDuration };
}

const average = (values: number[]): number =>
  values.length && Math.round(values.reduce((sum, value) => sum + value, 0) / values.length);
