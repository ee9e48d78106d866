import type { logEmergencyContraceptionSchema } from '@ambrel/domain';
import { useQuery } from '@tanstack/react-query';
import type { z } from 'zod';

import { useChange } from '../changes';
import { apiClient } from '../client';
import { EMERGENCY_DOSES_KEY } from '../queryKeys';
import { read } from '../read';
import { flag, list, needed, or, record, text } from '../records';

// Emergency contraception as the contraception records hold it. The log form goes through the medications instead (see
// medications.ts), so these hooks are not part of the package.

export interface EmergencyContraception {
  id: string;
  /** As she named it. */
  type: string;
  takenAt: string;
  notes: string | null;
}

const asDose = record<EmergencyContraception>({
  id: needed(text),
  type: or(text, ''),
  takenAt: needed(text),
  notes: text,
});

export interface EmergencyCooldown {
  onCooldown: boolean;
  cooldownEndsAt: string | null;
}

const asCooldown = record<EmergencyCooldown>({ onCooldown: flag, cooldownEndsAt: text });

export const useEmergencyCooldown = () =>
  useQuery({
    queryKey: [...EMERGENCY_DOSES_KEY, 'cooldown'],
    queryFn: () => read('/contraception/emergency/cooldown', needed(asCooldown)),
  });

export const useEmergencyHistory = () =>
  useQuery({
    queryKey: [...EMERGENCY_DOSES_KEY, 'history'],
    queryFn: () => read('/contraception/emergency/history', list(asDose)),
  });

export const useLogEmergency = () =>
  useChange(
    'emergencyDose',
    async (dose: z.input<typeof logEmergencyContraceptionSchema>) =>
      (await apiClient.post<EmergencyContraception>('/contraception/emergency', dose)).data,
  );
