import { inTurn, type CopiedDay } from '@ambrel/api-client';
import { dateOfDay, HealthSampleType, LogSource, type BleedingIntensity } from '@ambrel/domain';

import { isExportAllowed } from '../directions';
import {
  deleteBasalTemperature,
  deleteMenstrualFlow,
  hasOwnHealthData,
  writeBasalTemperature,
  writeMenstrualFlow,
} from '../healthData';
import { knownDirections } from './foregroundSync';

interface LoggedDay {
  date: string;
  source: `${LogSource}`;
  bleedingIntensity?: BleedingIntensity;
  /** In °C. */
  temperature?: number;
}

// In turn: a day that she deletes at once must not be written after that.

/** Writes a day that she saved into the phone's health data, as far as she lets it out. Never rejects. */
export const exportDailyLog = (day: LoggedDay): Promise<void> =>
  inTurn('health data', () => write(day)).catch(() => {});

/**
 * Takes out of the phone's health data what a day no longer holds, also when she lets nothing out by now: other apps read
 * it there. Never rejects.
 */
export const withdrawFromDay = (day: CopiedDay): Promise<void> =>
  inTurn('health data', () => withdraw(day)).catch(() => {});

async function write({ date, source, bleedingIntensity, temperature }: LoggedDay): Promise<void> {
  if (source === LogSource.HEALTH_KIT || !(await hasOwnHealthData())) return;
  const directions = await knownDirections();
  if (!directions) return;

  const day = dateOfDay(date);
  if (bleedingIntensity && isExportAllowed(HealthSampleType.MENSTRUAL_FLOW, directions)) {
    await writeMenstrualFlow(day, bleedingIntensity);
  }
  if (temperature !== undefined && isExportAllowed(HealthSampleType.BBT, directions)) {
    await writeBasalTemperature(day, temperature);
  }
}

async function withdraw({ date, bleedingIntensity, temperature }: CopiedDay): Promise<void> {
  if (!(await hasOwnHealthData())) return; // the day that stands there is someone else's
  const day = dateOfDay(date);
  if (bleedingIntensity === null) await deleteMenstrualFlow(day);
  if (temperature === null) await deleteBasalTemperature(day);
}
