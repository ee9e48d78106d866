/*
 * Accepts a quest's value from zero up and defaults its source.
 */
import { z } from 'zod';

import { QuestSource } from '../enums/quests';

export const questLogSchema = z.object({
  value: z.number().min(0),
  source: z.enum(QuestSource).default(QuestSource.MANUAL),
});
