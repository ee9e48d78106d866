interface Bleeding {
  bleedingIntensity: string | null;
  noBleedingConfirmed: boolean;
}

/** She said that she didn't bleed. A "no" that she has corrected may still be marked: the bleeding counts then. */
export const saidNoBleeding = ({ bleedingIntensity, noBleedingConfirmed }: Bleeding): boolean =>
  noBleedingConfirmed && !bleedingIntensity;
