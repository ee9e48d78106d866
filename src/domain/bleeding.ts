import { BleedingIntensity } from './enums/cycle';

/**
 * What a day says about bleeding: three fields, and one answer. They are put together here and nowhere else, and a change
 * of a day holds all of them or none.
 */
export interface Bleeding {
  bleedingIntensity: BleedingIntensity | null;
  /** Null where she hasn't said. A "no" speaks of the flow that the day had then, and not of one that comes later. */
  isPeriodStart: boolean | null;
  /** She said that she doesn't bleed. */
  noBleedingConfirmed: boolean;
}

/** The changes of a day, with a whole answer about its bleeding or with none. */
export type WithWholeBleeding<Change> = Omit<Change, keyof Bleeding> &
  (Bleeding | { [Field in keyof Bleeding]?: never });

/** What she says, worked out from what the day says already. */
export type BleedingAnswer = (day: Bleeding) => Bleeding;

export const NOTHING_SAID: Bleeding = {
  bleedingIntensity: null,
  isPeriodStart: null,
  noBleedingConfirmed: false,
};

export const flowOf = (bleedingIntensity: BleedingIntensity, isPeriodStart: boolean | null): Bleeding => ({
  bleedingIntensity,
  isPeriodStart,
  noBleedingConfirmed: false,
});

// What she says by herself replaces what the day said.

/** How heavy it is. Whether a period starts with it stays. */
export const bleeds =
  (intensity: BleedingIntensity): BleedingAnswer =>
  (day) =>
    flowOf(intensity, day.bleedingIntensity ? day.isPeriodStart : day.isPeriodStart || null);

/** She takes back what she has just said. A start that the day had `before`, without a flow, stays. */
export const nothingAfterAll = (before: Bleeding): Bleeding => ({
  ...NOTHING_SAID,
  isPeriodStart: (!before.bleedingIntensity && before.isPeriodStart) || null,
});

/** Takes back the flow of the day, and the period that began with it. */
export const bleedsNot: BleedingAnswer = ({ bleedingIntensity }) => ({
  bleedingIntensity: null,
  isPeriodStart: bleedingIntensity ? false : null,
  noBleedingConfirmed: true,
});

/** Whether a period starts on the day, whatever its flow. */
export const startsPeriod =
  (isPeriodStart: boolean | null): BleedingAnswer =>
  (day) => ({
    bleedingIntensity: day.bleedingIntensity,
    isPeriodStart,
    noBleedingConfirmed: !isPeriodStart && saidNoBleeding(day),
  });

// What she answers when she is asked leaves alone what she wrote down: the question may be older, and asks for less.

/** "Yes, my period." It begins on this day, or goes on; without either only she can tell. Nobody asked how heavy it is. */
export const hasPeriod =
  (begins?: boolean): BleedingAnswer =>
  ({ bleedingIntensity, isPeriodStart }) =>
    bleedingIntensity
      ? flowOf(bleedingIntensity, begins || isPeriodStart)
      : flowOf(BleedingIntensity.MEDIUM, isPeriodStart || (begins ?? null));

/** "No period." */
export const hasNoPeriod: BleedingAnswer = (day) =>
  day.bleedingIntensity ? flowOf(day.bleedingIntensity, day.isPeriodStart) : bleedsNot(day);

/** A "no" that was corrected by halves may still be marked: the bleeding counts then. */
export const saidNoBleeding = ({
  bleedingIntensity,
  noBleedingConfirmed,
}: Pick<Bleeding, 'bleedingIntensity' | 'noBleedingConfirmed'>): boolean =>
  noBleedingConfirmed && !bleedingIntensity;

export const isSameBleeding = (day: Bleeding, other: Bleeding): boolean =>
  day.bleedingIntensity === other.bleedingIntensity &&
  day.isPeriodStart === other.isPeriodStart &&
  day.noBleedingConfirmed === other.noBleedingConfirmed;
