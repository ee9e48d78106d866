import { table } from '../store';

/** What she said her cycles and periods are like. It counts until her diary knows better. */
export interface UsualLengths {
  cycleLength?: number;
  periodLength?: number;
}

export const usualLengths = table<UsualLengths>('usual-lengths');
