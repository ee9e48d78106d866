import { z } from 'zod';

import { NotificationType } from '../enums/notifications';
import { identifier, wholeFromText } from './fields';

export const engagementKeepSchema = z.object({ type: z.enum(NotificationType) });

export const notificationListQuerySchema = z.object({
  cursor: identifier.optional(),
  limit: wholeFromText(1, 100).default(20),
  // Any text but the empty one means yes, "false" too.
  unreadOnly: z
    .preprocess((value) => (typeof value === 'string' ? value !== '' : value), z.boolean())
    .optional(),
});
