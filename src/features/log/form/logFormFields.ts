/*
 * Builds the set of actions through which sections edit the open day. Each action hands change a
 * function that returns just the fields to replace, computed from the latest form and, for
 * bleeding, from the stored day as well. Lists and maps are copied and never altered in place, so
 * a comparison by reference notices an edit. The small helpers at the end do this copying.
 */
import type { SexualActivityEntry } from '@ambrel/api-client';
import {
  bleeds,
  bleedsNot,
  nothingAfterAll,
  SexualActivityType,
  startsPeriod,
  type BleedingIntensity,
  type CervicalMucus,
  type CervixFirmness,
  type CervixHeight,
  type CervixOpenness,
  type FetalMovement,
  type Nausea,
  type Swelling,
  type TestPhotoType,
  type WithWholeBleeding,
} from '@ambrel/domain';

import { NEW_LINE_INTENSITY, type LogFormValue, type LogTestEntry } from './logFormValue';

/** A new symptom or mood starts in the middle of its scale. */
const MIDDLE = 5;

/**
 * The same object is put into the form for each new entry. That works because withChange copies an
 * entry before it sets a field.
 */
const NEW_ACTIVITY: SexualActivityEntry = {
  hadSex: true,
  activityType: SexualActivityType.PARTNERED,
  protectionType: null,
  orgasm: null,
  partnerId: null,
  partnerType: null,
};

/** Takes what changes, worked out from the latest value, so that quick taps in a row all count. */
type Change = (
  next: (form: LogFormValue, stored: LogFormValue) => WithWholeBleeding<Partial<LogFormValue>>,
) => void;

/** One of these changes a named field of the entry at `index`. */
type EntryChange<Entry> = {
  /**
   * Ties the value to its field, so that orgasm can't be given a text. The -? keeps undefined out
   * of the resulting union for optional fields such as activityType.
   */
  [Field in keyof Entry]-?: { index: number; field: Field; value: Entry[Field] };
}[keyof Entry];

/**
 * Derived from the function below, so a new action there is part of the type at once.
 */
export type LogFormFields = ReturnType<typeof createLogFormFields>;

/** Every change that a section can make to the day, with the rules that tie fields together. */
export const createLogFormFields = (change: Change) => ({
  // Tapping the chosen intensity again takes the answer back, and what follows is worked out from
  // the stored day, not the form. Bleeding fields are returned as a whole, as WithWholeBleeding
  // asks, because they make up one answer.
  toggleBleeding: (intensity: BleedingIntensity) =>
    change((form, stored) =>
      form.bleedingIntensity === intensity ? nothingAfterAll(stored) : bleeds(intensity)(form),
    ),
  setNoBleedingConfirmed: (isConfirmed: boolean) =>
    change((form, stored) => (isConfirmed ? bleedsNot(form) : nothingAfterAll(stored))),
  toggleMucus: (mucus: CervicalMucus) =>
    change(({ cervicalMucus }) => ({ cervicalMucus: toggled(cervicalMucus, mucus) })),
  toggleSymptom: (type: string) => change(({ symptoms }) => ({ symptoms: toggledEntry(symptoms, type) })),
  // Setting a key that exists keeps its place in the order of choice; a new one goes to the end.
  // The severity is not checked against the scale here.
  setSymptomSeverity: ({ type, severity }: { type: string; severity: number }) =>
    change(({ symptoms }) => ({ symptoms: new Map(symptoms).set(type, severity) })),
  toggleMood: (type: string) => change(({ moods }) => ({ moods: toggledEntry(moods, type) })),
  setMoodIntensity: ({ type, intensity }: { type: string; intensity: number }) =>
    change(({ moods }) => ({ moods: new Map(moods).set(type, intensity) })),
  // Keeps the text as typed, so a half-finished number such as "36." is not lost while typing.
  setTemperature: (temperature: string) => change(() => ({ temperature })),
  setNotes: (notes: string) => change(() => ({ notes })),
  // Replaces level and tags together, so the caller has to pass the tags that should stay.
  setStress: ({ level, tags }: { level: number | null; tags: string[] }) =>
    change(() => ({ stressLevel: level, stressTags: tags })),
  addSexualActivity: () =>
    change(({ sexualActivities }) => ({ sexualActivities: [...sexualActivities, NEW_ACTIVITY] })),
  removeSexualActivity: (index: number) =>
    change(({ sexualActivities }) => ({ sexualActivities: without(sexualActivities, index) })),
  // A new partnerId first clears partnerType, then the update itself is applied. Any other field
  // leaves the type alone, so a caller that knows the new partner's type sets it after the
  // partnerId.
  updateSexualActivity: (update: EntryChange<SexualActivityEntry>) =>
    change(({ sexualActivities }) => ({
      sexualActivities: withChange(
        // the type belongs to the partner that it was written with
        update.field === 'partnerId'
          ? withChange(sexualActivities, { index: update.index, field: 'partnerType', value: null })
          : sexualActivities,
        update,
      ),
    })),
  addTestPhoto: (entry: LogTestEntry) => change(({ testPhotos }) => ({ testPhotos: [...testPhotos, entry] })),
  /** The first test of this kind gets it, or a new one. */
  setTestPicture: ({ testType, uri }: { testType: TestPhotoType; uri: string }) =>
    change(({ testPhotos }) => {
      // With two tests of one kind, just the first gets the picture. Comparing by identity below
      // leaves the second untouched, and the line intensity and notes of the first are kept.
      const test = testPhotos.find((entry) => entry.testType === testType);
      return {
        testPhotos: test
          ? testPhotos.map((entry) => (entry === test ? { ...entry, uri } : entry))
          : [...testPhotos, { testType, uri, lineIntensity: NEW_LINE_INTENSITY, notes: '' }],
      };
    }),
  removeTestPhoto: (index: number) =>
    change(({ testPhotos }) => ({ testPhotos: without(testPhotos, index) })),
  updateTestPhoto: (update: EntryChange<LogTestEntry>) =>
    change(({ testPhotos }) => ({ testPhotos: withChange(testPhotos, update) })),
  // All three parts are written each time, so a part that should stay must be passed again; null
  // clears it.
  setCervix: (cervix: {
    height: CervixHeight | null;
    firmness: CervixFirmness | null;
    openness: CervixOpenness | null;
  }) =>
    change(() => ({
      cervixHeight: cervix.height,
      cervixFirmness: cervix.firmness,
      cervixOpenness: cervix.openness,
    })),
  setContraceptionTaken: (taken: boolean) => change(() => ({ contraceptionIntake: { taken } })),
  // startsPeriod returns the function that change calls with the form, so the rule for the
  // bleeding fields stays in the domain package.
  setIsPeriodStart: (isPeriodStart: boolean | null) => change(startsPeriod(isPeriodStart)),
  setWeightKg: (weightKg: string) => change(() => ({ weightKg })),
  // Both halves are set in one change, since they form a single reading.
  setBloodPressure: ({ sys, dia }: { sys: string; dia: string }) =>
    change(() => ({ bloodPressureSys: sys, bloodPressureDia: dia })),
  setSwelling: (choice: Swelling) => change(({ swelling }) => ({ swelling: toggled(swelling, choice) })),
  setNausea: (choice: Nausea) => change(({ nausea }) => ({ nausea: toggled(nausea, choice) })),
  setFetalMovement: (choice: FetalMovement) =>
    change(({ fetalMovement }) => ({ fetalMovement: toggled(fetalMovement, choice) })),
});

/** A second tap on the chosen value takes it back. */
const toggled = <Choice>(chosen: Choice | null, tapped: Choice) => (chosen === tapped ? null : tapped);

function toggledEntry(entries: ReadonlyMap<string, number>, type: string): ReadonlyMap<string, number> {
  const changed = new Map(entries);
  // delete returns false when the type was not there, and then it is added. SAD at 8 is removed by
  // one tap; the next tap adds it at the end with 5, not 8.
  if (!changed.delete(type)) changed.set(type, MIDDLE);
  return changed;
}

/**
 * An index outside the list removes nothing and gives an equal copy.
 */
const without = <Entry>(entries: Entry[], index: number) => entries.filter((_entry, i) => i !== index);

/**
 * The value is unknown here; that it suits the field is checked by EntryChange at the actions that
 * take an update. Entries at other positions keep their identity.
 */
const withChange = <Entry extends object>(
  entries: Entry[],
  { index, field, value }: { index: number; field: keyof Entry; value: unknown },
) => entries.map((entry, i) => (i === index ? { ...entry, [field]: value } : entry));
