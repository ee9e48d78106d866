/*
 * Records emergency doses and works out from the latest one whether the cooldown still runs. The
 * status is not stored but computed from the list and the service's clock at each call.
 */
import { randomUUID } from 'node:crypto';

import type { EmergencyContraceptionStatus } from '@ambrel/api-client';
import { EMERGENCY_COOLDOWN_HOURS } from '@ambrel/domain';

import type { EmergencyContraception } from '@/api/hooks/emergencyContraception';
import { own, type Call } from '../http';
import { table } from '../store';

// One list, whichever call a dose came by: the log form's or that of the contraception records.

const emergencyDoses = table<EmergencyContraception>('emergency-doses');

/** The latest first. */
export const listEmergencyDoses = (call: Call): EmergencyContraception[] =>
  own(call, emergencyDoses)
    .list()
    .sort((a, b) => b.takenAt.localeCompare(a.takenAt));

interface NewDose {
  type: string;
  takenAt?: string;
  notes?: string | null;
}

export function recordEmergencyDose(call: Call, { type, takenAt, notes }: NewDose): EmergencyContraception {
  const id = randomUUID();
  // A dose without a time counts as taken now, by the service's clock.
  const dose = { id, type, takenAt: takenAt ?? call.var.service.now().toISOString(), notes: notes ?? null };
  return own(call, emergencyDoses).put(id, dose);
}

export function emergencyStatus(call: Call): EmergencyContraceptionStatus {
  // Latest by time taken, not by time of entry: an older dose entered afterwards does not move the
  // cooldown.
  const last = listEmergencyDoses(call)[0];
  if (!last) return { onCooldown: false };

  const cooldownEnd = new Date(Date.parse(last.takenAt) + EMERGENCY_COOLDOWN_HOURS * 3_600_000);
  // At the very moment of cooldownEnd the cooldown is over. The end is still reported after it has
  // passed.
  return {
    onCooldown: cooldownEnd > call.var.service.now(),
    cooldownEndsAt: cooldownEnd.toISOString(),
    takenAt: last.takenAt,
  };
}
