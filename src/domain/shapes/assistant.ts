import { z } from 'zod';

import { TTS_VOICES } from '../enums/assistant';
import { text } from './fields';

export const ttsBodySchema = z.object({
  text: text({ min: 1, max: 5000 }),
  voice: z.enum(TTS_VOICES).optional(),
});

/** One message of hers in the personality test. */
export const mbtiMessageSchema = z.object({ content: text({ min: 1, max: 2000 }) });
