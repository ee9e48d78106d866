import type { UseQueryResult } from '@tanstack/react-query';

import { getHttpStatus } from './httpStatus';

/** That there is no such record, or that it isn't shared, are answers too. */
const REFUSALS = [403, 404];

/** Whether nothing is known of a record because it could not be loaded. What was known before still shows. */
export const couldNotLoad = ({ isLoadingError, error }: UseQueryResult): boolean =>
  isLoadingError && !REFUSALS.includes(getHttpStatus(error) ?? 0);
