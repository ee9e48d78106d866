/*
 * Checks the line on expiry for devices put in on startDate. The second and third rows mark the
 * border: an implant of 2023-06-01 expires on 2026-06-01, exactly a year after 2025-06-01, which
 * still reads in years. Seen a day later it reads as a date, and so does one long expired.
 */
import type { Medication } from '@ambrel/api-client';
import { MedicationSubcategory, ScheduleType, t } from '@ambrel/domain';

import { medicationFacts } from './medicationFacts';

it.each([
  ['2020-03-15', '2025-12-17', MedicationSubcategory.IUD_COPPER, 'Expires in 5 years'],
  ['2023-06-01', '2025-06-01', MedicationSubcategory.IMPLANT, 'Expires in 1 years'],
  ['2023-06-01', '2025-06-02', MedicationSubcategory.IMPLANT, 'Jun 1, 2026'],
  ['2020-01-10', '2025-12-17', MedicationSubcategory.IMPLANT, 'Jan 10, 2023'],
])('a device of %s, seen on %s: %s, %s', (startDate, today, subcategory, expires) => {
  const medication = { subcategory, startDate, schedule: { type: ScheduleType.AS_NEEDED } } as Medication;
  const facts = medicationFacts({
    medication,
    today,
    locale: 'en',
    t: (key, params) => t('en', key, params),
  });
  expect(facts).toContainEqual({ label: 'Expires', value: expires });
});
