import type { QueryClient } from '@tanstack/react-query';

/** All that follows from whether she is pregnant, and since when. */
const DOMAINS = [
  'pregnancy',
  'pregnancy-checklist',
  'weight-corridor',
  'bump-photos',
  'kick-counter',
  'contractions',
  'predictions',
  'calendar', // nobody should go on counting weeks that have ended
];

/** Brings it up to date once a pregnancy has begun, moved or ended. Started, not awaited. */
export function refreshPregnancy(cache: QueryClient): void {
  for (const domain of DOMAINS) void cache.invalidateQueries({ queryKey: [domain] });
}
