import { z } from 'zod';

import { QuickLogAction, QuickLogValue } from '../enums/quickLog';
import { calendarDay } from './fields';

/** Any answer goes with any action. */
export const quickLogSchema = z.object({
  action: z.enum(QuickLogAction),
  value: z.enum(QuickLogValue),
  date: calendarDay.optional(),
});
