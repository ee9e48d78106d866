/*
 * Boils one day of a partner's log and her predictions down to flat facts for display. Both
 * queries ask for `today` alone, as start and end. The log gives the cycle day and the counts; the
 * prediction that `findCurrentPrediction` picks goes through `positionIn`, together with the cycle
 * day, to give the phase, the bar and the two flags. Either half may be missing while the other
 * still shows.
 */
import { usePartnerLogs, usePartnerPredictions, type CyclePrediction } from '@ambrel/api-client';
import { CyclePhase } from '@ambrel/domain';

import {
  buildCycleBar,
  computeNextPeriodIn,
  computePhase,
  EMPTY_BAR,
  findCurrentPrediction,
  type CycleBar,
} from './partnerCycle';

export interface PartnerOverview {
  cycleDay: number | null;
  cycleLength: number | null;
  phase: CyclePhase | null;
  /** Days. */
  nextPeriodIn: number | null;
  bar: CycleBar;
  isFertileToday: boolean;
  isOvulationToday: boolean;
  symptomsToday: number;
  moodLoggedToday: boolean;
  isLoading: boolean;
}

interface PartnerDay {
  /** Empty while there is no partner to ask about. */
  partnershipId: string;
  today: string;
}

/** How a partner's day looks, as far as she shares it. What she keeps to herself is simply missing. */
export function usePartnerOverviewData({ partnershipId, today }: PartnerDay): PartnerOverview {
  const day = { partnershipId, startDate: today, endDate: today };
  const logs = usePartnerLogs(day);
  const expected = usePartnerPredictions(day);
  // With a range of one day the first entry serves as the log of today. Without one the cycle day
  // is null, the symptoms count 0 and the mood reads as not logged.
  const log = logs.data?.[0];
  const predictions = expected.data ?? [];

  const cycleDay = log?.dayOfCycle ?? null;
  const current = findCurrentPrediction({ today, predictions });
  return {
    cycleDay,
    nextPeriodIn: computeNextPeriodIn({ today, predictions }),
    symptomsToday: log?.symptoms.length ?? 0,
    moodLoggedToday: !!log?.moods.length,
    isLoading: logs.isLoading || expected.isLoading,
    ...(current ? positionIn(current, { today, cycleDay }) : UNKNOWN_POSITION),
  };
}

const UNKNOWN_POSITION = {
  phase: null,
  cycleLength: null,
  bar: EMPTY_BAR,
  isOvulationToday: false,
  isFertileToday: false,
};

/**
 * The day of ovulation is left out of the fertile flag, so the two flags are never true together.
 */
function positionIn(prediction: CyclePrediction, day: { today: string; cycleDay: number | null }) {
  const { predictedLength, fertileStart, fertileEnd, ovulationDate } = prediction;
  const phase = computePhase({ ...day, prediction });
  // Compares the date part alone, as a time may follow it. Without a date this is false.
  const isOvulationToday = ovulationDate?.slice(0, 10) === day.today;
  return {
    phase,
    cycleLength: predictedLength,
    bar: buildCycleBar({ ...day, prediction }),
    isOvulationToday,
    isFertileToday: !isOvulationToday && phase === CyclePhase.OVULATION && !!fertileStart && !!fertileEnd,
  };
}
