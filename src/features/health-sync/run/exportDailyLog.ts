import { dateOfDay, HealthSampleType, LogSource, type BleedingIntensity } from '@ambrel/domain';

import { isExportAllowed } from '../directions';
import { isHealthAvailable, writeBasalTemperature, writeMenstrualFlow } from '../healthData';
import { knownDirections } from './foregroundSync';

interface LoggedDay {
  date: string;
  source: `${LogSource}`;
  bleedingIntensity?: BleedingIntensity;
  /** In °C. */
  temperature?: number;
}

/** Writes a day that she saved into the phone's health data, as far as she lets it out. Never rejects. */
export async function exportDailyLog({
  date,
  source,
  bleedingIntensity,
  temperature,
}: LoggedDay): Promise<void> {
  if (source === LogSource.HEALTH_KIT || !(await isHealthAvailable())) return;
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
