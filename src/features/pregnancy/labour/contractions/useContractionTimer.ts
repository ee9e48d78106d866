/*
 * Joins the active contraction session from the service with the calculations of
 * contractionRhythm, and gives a view one flat object with the state, the averages, the 5-1-1
 * flags and the actions. It keeps no state of its own: everything shown is derived from the
 * query's latest answer on each render. The writes all go through the same save, and those that
 * need a session do nothing without one.
 */
import {
  useActiveContractionSession,
  useEndContractionSession,
  useStartContraction,
  useStartContractionSession,
  useStopContraction,
} from '@ambrel/api-client';

import { useSave } from '@/ui';
import { check511, computeAvgDuration, computeAvgInterval } from './contractionRhythm';

/**
 * Takes the place of check511's result while there is no session. It needs the same four keys,
 * since either one is spread into the returned object.
 */
const NOTHING_YET = { fiveMinApart: false, oneMinLong: false, oneHourDuration: false, is511: false };

export function useContractionTimer() {
  const active = useActiveContractionSession();
  const session = active.data ?? null;
  const contractions = session?.contractions ?? [];
  // The first one without an end counts as running. While this is null, stopContraction sends
  // nothing.
  const openContraction = contractions.find(({ endedAt }) => !endedAt) ?? null;

  const startSession = useStartContractionSession();
  const startContraction = useStartContraction();
  const stopContraction = useStopContraction();
  const endSession = useEndContractionSession();
  const { save, isSaving } = useSave();

  return {
    isSessionActive: !!session && !session.endedAt,
    openContraction,
    contractions,
    avgDuration: computeAvgDuration(contractions),
    avgInterval: computeAvgInterval(contractions),
    // each poll renews the time of the answer, so that the hour is noticed when it is over
    ...(session ? check511({ ...session, now: active.dataUpdatedAt }) : NOTHING_YET),
    // asked again and again, and the view must not change with each attempt
    isLoading: !active.isFetched,
    hasFailed: active.isFetched && active.data === undefined,
    refetch: () => void active.refetch(),
    isStartingSession: startSession.isPending,
    isSaving,
    startSession: () => save(() => startSession.mutateAsync()),
    startContraction: () => session && save(() => startContraction.mutateAsync(session.id)),
    stopContraction: () =>
      session &&
      openContraction &&
      save(() => stopContraction.mutateAsync({ sessionId: session.id, contractionId: openContraction.id })),
    endSession: () => session && save(() => endSession.mutateAsync(session.id)),
  };
}
