import type { MedicalCondition } from '@ambrel/domain';

import { table } from '../store';

/** What she told about her health when she began. */
export const medicalProfiles = table<{ conditions: MedicalCondition[] }>('medical-profiles');
