import type { ContraceptionMethodType, MedicalCondition } from '@ambrel/domain';

import { table } from '../store';

interface MedicalProfile {
  conditions: MedicalCondition[];
  contraception: ContraceptionMethodType | null;
  hormonalProduct: string | null;
}

/** What she told about her health when she began. */
export const medicalProfiles = table<MedicalProfile>('medical-profiles');
