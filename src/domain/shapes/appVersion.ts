/*
 * Checks a version query: 1.2.3 passes, 1.2 and 1.2.3-beta do not.
 */
import { z } from 'zod';

import { Platform } from '../enums/account';

export const versionCheckQuerySchema = z.object({
  platform: z.enum(Platform),
  version: z.string().regex(/^\d+\.\d+\.\d+$/, 'Must be semver format (e.g. 1.0.0)'),
});
