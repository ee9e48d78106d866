import type { Medication } from '@ambrel/api-client';
import { MedicationSubcategory, ScheduleType, SUBCATEGORY_TO_CATEGORY, Weekday } from '@ambrel/domain';

import { emptyValues, medicationChange, newMedication, storedValues, valuesOfKind } from './formValues';

const { COC, RING, ANTIBIOTIC, IMPLANT, IRON, PATCH } = MedicationSubcategory;
const TODAY = '2024-03-15';
const cycle = (daysOn: number, daysOff: number) => ({ type: ScheduleType.CYCLE_BASED, daysOn, daysOff });

it.each<[string, MedicationSubcategory, object, object]>([
  ['a pill', COC, {}, { schedule: { type: ScheduleType.DAILY } }],
  ['a pill with a break', COC, { cocCycleMode: true }, { schedule: cycle(21, 7) }],
  [
    'a pill whose break was taken out again',
    COC,
    { cocCycleMode: true, daysOn: '0', daysOff: '0' },
    { schedule: { type: ScheduleType.DAILY } },
  ],
  ['a ring', RING, {}, { schedule: cycle(21, 7), startDate: TODAY }],
  [
    'a course with an end',
    ANTIBIOTIC,
    { countPerDay: '3', endDate: '2024-03-20' },
    { schedule: { type: ScheduleType.X_PER_DAY, count: 3 }, startDate: TODAY, endDate: '2024-03-20' },
  ],
  ['an implant', IMPLANT, {}, { schedule: { type: ScheduleType.AS_NEEDED }, startDate: TODAY }],
])('adds %s', (_what, subcategory, typed, sent) => {
  const category = SUBCATEGORY_TO_CATEGORY[subcategory];
  const values = { ...emptyValues(TODAY), ...valuesOfKind(subcategory, TODAY), name: ' Mine ', ...typed };
  const body = newMedication({ ...values, category, subcategory });
  expect(JSON.parse(JSON.stringify(body))).toEqual({ name: 'Mine', category, subcategory, ...sent });
});

it.each<[string, Partial<Medication>, object, object]>([
  [
    'keeps times that the form does not know',
    { subcategory: IRON, schedule: { type: ScheduleType.DAILY_AT_TIME, times: ['07:30'] } },
    { name: 'Iron plus' },
    { name: 'Iron plus' },
  ],
  [
    'keeps the weekdays of a patch',
    { subcategory: PATCH, schedule: { type: ScheduleType.WEEKDAYS, days: [Weekday.MON] } },
    {},
    {},
  ],
  [
    'sends a schedule that she has changed',
    { subcategory: RING, schedule: cycle(21, 7) as Medication['schedule'] },
    { daysOn: '24', daysOff: '4' },
    { schedule: cycle(24, 4) },
  ],
  [
    'clears what she has emptied',
    { subcategory: IRON, schedule: { type: ScheduleType.DAILY }, product: 'Ferro' },
    { dosage: ' ' },
    { dosage: null },
  ],
])('an edit %s', (_rule, fields, typed, sent) => {
  const stored = { id: 'm', name: 'Mine', dosage: '14 mg', ...fields } as Medication;
  const change = medicationChange(stored, { ...storedValues(stored), ...typed });
  expect(JSON.parse(JSON.stringify(change))).toEqual(sent);
});
