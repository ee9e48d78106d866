import { couldNotLoad } from '@ambrel/api-client';

type Records = Parameters<typeof couldNotLoad>[0];

/** What the card of a chart has to know of the records behind it. */
export const cardState = (records: Records) => ({
  isLoading: records.isLoading,
  onRetry: couldNotLoad(records) ? () => void records.refetch() : undefined,
});
