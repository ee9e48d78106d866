import type { BleedingIntensity } from '@ambrel/domain';

interface LoggedDay {
  date: string;
  source: 'MANUAL';
  bleedingIntensity?: BleedingIntensity;
  /** In °C. */
  temperature?: number;
}

/** The phone's own health records. The app isn't linked to them yet, so a logged day stays with us. */
export const useHealthSync = () => ({ exportDailyLog });

const exportDailyLog = async (_day: LoggedDay): Promise<void> => {};
