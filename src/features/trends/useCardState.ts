import { couldNotLoad } from '@ambrel/api-client';

import { useSettled } from './CardGrid';

type Records = Parameters<typeof couldNotLoad>[0];

/** What the card of a chart has to know of the records behind it. */
export function useCardState(records: Records) {
  const { isLoading, failureCount } = records;
  useSettled(!isLoading || failureCount > 0); // the cards below don't wait for another try
  return { isLoading, onRetry: couldNotLoad(records) ? () => void records.refetch() : undefined };
}
