import { daysBetween, formatDate } from './dates';

export interface Biorhythm {
  physical: number;
  emotional: number;
  intellectual: number;
}

/** The three curves in percent, from -100 to 100. */
export function calcBiorhythms(birthDate: Date, day: Date): Biorhythm {
  const { physical, emotional, intellectual } = calculateBiorhythm(birthDate, day);
  return {
    physical: toPercent(physical),
    emotional: toPercent(emotional),
    intellectual: toPercent(intellectual),
  };
}

/** The three curves from -1 to 1. */
export function calculateBiorhythm(birthDate: Date, day: Date): Biorhythm {
  const age = daysBetween(birthDay(birthDate), day);
  const wave = (period: number) => Math.sin((2 * Math.PI * age) / period);
  return { physical: wave(23), emotional: wave(28), intellectual: wave(33) };
}

/** Every day of a month, which counts from 1. */
export function getBiorhythmForMonth(
  birthDate: Date,
  year: number,
  month: number,
): ({ date: string } & Biorhythm)[] {
  const length = new Date(year, month, 0).getDate();
  return Array.from({ length }, (_, i) => {
    const day = new Date(year, month - 1, i + 1);
    return { date: formatDate(day), ...calculateBiorhythm(birthDate, day) };
  });
}

/** Birth dates are stored as midnight UTC of the chosen day: read locally, that is the day before in America. */
function birthDay(birthDate: Date): Date {
  return new Date(birthDate.getUTCFullYear(), birthDate.getUTCMonth(), birthDate.getUTCDate());
}

function toPercent(wave: number): number {
  return Math.round(wave * 100) + 0; // + 0 turns minus zero into zero
}
