/*
 * Serves medications with their intakes, backfills and adherence, and emergency doses. A handler
 * validates its input, finds the record, gets the changed one from the functions in medications.ts
 * and puts it back. Intakes are stored under the day they were logged with; adherence, backfill
 * and the medication as shown first move them to the caller's calendar days, while the intake list
 * filters by the stored day.
 */
import type { MedicationIntake } from '@ambrel/api-client';
import {
  backfillIntakesSchema,
  createMedicationSchema,
  dayOfIntake,
  daysFrom,
  eachDay,
  hasDailyPlan,
  intakesQuerySchema,
  logIntakeSchema,
  MAX_BACKFILL_DAYS,
  plannedDoses,
  updateIntakeSchema,
  updateMedicationSchema,
} from '@ambrel/domain';
import { z } from 'zod';

import { emergencyStatus, recordEmergencyDose } from '../contraception/emergencyDoses';
import { realDay } from '../daily-logs/dailyLogRoutes';
import { body, calendarDay, own, query, refuse, routes, today, type Call } from '../http';
import { adherence } from './adherence';
import {
  addIntake,
  addMedication,
  byCalendarDay,
  changeMedication,
  isActive,
  isTaken,
  medicationIntakes,
  medications,
  toMedication,
  type StoredMedication,
} from './medications';

/** Ten a day for a year. */
const MAX_BACKFILL_DOSES = 3650;

/** The app names the range `from` and `to`, others name it like every other range. */
const rangeSchema = z.preprocess((asked: Record<string, string>) => {
  // startDate and endDate win where both names are sent, since from and to are mere defaults for
  // an absent value.
  const { from, to, startDate = from, endDate = to } = asked;
  return { startDate, endDate };
}, intakesQuerySchema);

/**
 * Hono tries routes in the order they are added, so the fixed paths come before /medications/:id.
 * The other way round, "active" would be looked up as an id and answered with 404.
 */
export function medicationRoutes() {
  return routes()
    .get('/medications', (call) =>
      call.json(
        own(call, medications)
          .list()
          .map((medication) => shown(call, medication)),
      ),
    )
    .post('/medications', async (call) => {
      const input = await body(call, createMedicationSchema);
      for (const day of [input.startDate, input.endDate]) if (day) realDay(day);
      const medication = addMedication(own(call, medications), input, today(call));
      return call.json(shown(call, medication), 201);
    })
    .get('/medications/active', (call) => {
      // Asks isActive and not the stored flag: a course whose endDate was yesterday still has the
      // flag set but is left out.
      const active = own(call, medications)
        .list()
        .filter((medication) => isActive(medication, today(call)));
      return call.json(active.map((medication) => shown(call, medication)));
    })
    .get('/medications/emergency-contraception', (call) => call.json(emergencyStatus(call)))
    .post('/medications/emergency-contraception', (call) => {
      recordEmergencyDose(call, { type: 'EMERGENCY' });
      return call.json(emergencyStatus(call), 201);
    })
    .patch('/medications/intakes/:id', async (call) => {
      const correction = await body(call, updateIntakeSchema);
      const intakes = own(call, medicationIntakes);
      const intake = intakes.get(call.req.param('id')) ?? refuse(404, 'There is no such intake');
      // The default fills in for an absent takenAt only. An absent one keeps the old time, while
      // null passes through and clears it below.
      const { status, takenAt = intake.takenAt } = correction;
      const corrected = { ...intake, status };
      if (isTaken(corrected))
        return call.json(intakes.put(intake.id, { ...corrected, takenAt: takenAt ?? undefined }));
      // A dose that she did not take has no time either. It stays on the day that the time had put it on.
      const date = dayOfIntake(intake, calendarDay(call));
      return call.json(intakes.put(intake.id, { ...corrected, date, takenAt: undefined }));
    })
    .route('/medications/:id', oneMedicationRoutes());
}

function oneMedicationRoutes() {
  return routes()
    .get('/', (call) => call.json(shown(call, medicationOf(call))))
    .patch('/', async (call) => {
      const change = await body(call, updateMedicationSchema);
      const medication = medicationOf(call);
      if (change.endDate) realDay(change.endDate);
      const changed = changeMedication(medication, change, today(call));
      return call.json(shown(call, own(call, medications).put(medication.id, changed)));
    })
    .delete('/', (call) => {
      const medication = medicationOf(call);
      // The record stays and is merely switched off, so its intakes keep their medication and it
      // still appears in the full list. One that is already inactive keeps its earlier stop day.
      own(call, medications).put(
        medication.id,
        changeMedication(medication, { isActive: false }, today(call)),
      );
      return call.body(null, 204);
    })
    .get('/intakes', (call) => {
      const { startDate, endDate } = query(call, rangeSchema);
      // Days written as year-month-day compare correctly as text, and both ends belong to the
      // range.
      const inRange = intakesOf(call).filter(({ date }) => date >= startDate && date <= endDate);
      return call.json(inRange.sort(newestFirst));
    })
    .post('/intakes', async (call) => {
      const input = await body(call, logIntakeSchema);
      realDay(input.date);
      // Each request adds a record, even for a day that has one: that is how several doses a day
      // are told apart.
      return call.json(addIntake(own(call, medicationIntakes), medicationOf(call).id, input), 201);
    })
    .post('/backfill', async (call) => call.json({ count: await backfill(call) }, 201))
    .get('/adherence', (call) => call.json(adherence(medicationOf(call), countedIntakes(call), today(call))));
}

/** Fills what is missing: a dose that already has a record keeps it, and a day without a plan takes one record. */
async function backfill(call: Call): Promise<number> {
  const { startDate, endDate, status } = await body(call, backfillIntakesSchema);
  const medication = medicationOf(call);
  // Both ends count, so 1 to 3 January is 2 + 1 = 3 days. An endDate one day too early gives 0 and
  // is refused.
  const length = daysFrom(realDay(startDate), realDay(endDate)) + 1;
  if (length < 1) refuse(400, 'endDate must be on or after startDate');
  // Checked before eachDay builds its list, which keeps that list short.
  if (length > MAX_BACKFILL_DAYS) refuse(400, `At most ${MAX_BACKFILL_DAYS} days at once`);

  // Records of any status are known here, so a dose marked as not taken is not filled in again.
  const known = countedIntakes(call).map(({ date }) => date);
  const missing = eachDay(startDate, endDate)
    .filter((day) => day <= today(call))
    .map((date) => {
      // With 2 planned doses and 1 record, 1 is missing; with 3 records the difference of -1
      // becomes 0. Under a daily plan a day that asks for nothing gets nothing.
      const wanted = hasDailyPlan(medication) ? plannedDoses(medication, date) : 1;
      return { date, doses: Math.max(wanted - known.filter((day) => day === date).length, 0) };
    });
  const count = missing.reduce((sum, { doses }) => sum + doses, 0);
  // The sum is checked before the first write, so a refused backfill stores nothing and a huge
  // count never reaches the loop.
  if (count > MAX_BACKFILL_DOSES) refuse(400, `At most ${MAX_BACKFILL_DOSES} doses at once`);

  for (const { date, doses } of missing) {
    for (let dose = 0; dose < doses; dose += 1) {
      addIntake(own(call, medicationIntakes), medication.id, { date, status });
    }
  }
  return count;
}

/**
 * Within a day the later time comes first, and doses without a time come last.
 */
const newestFirst = (a: MedicationIntake, b: MedicationIntake) =>
  b.date.localeCompare(a.date) || (b.takenAt ?? '').localeCompare(a.takenAt ?? '');

/**
 * Passes the intakes of all medications, since toMedication picks out its own. It needs them for
 * injections, whose startDate becomes the day of the last one taken.
 */
const shown = (call: Call, medication: StoredMedication) =>
  toMedication(
    medication,
    byCalendarDay(own(call, medicationIntakes).list(), calendarDay(call)),
    today(call),
  );

const medicationOf = (call: Call) =>
  own(call, medications).get(call.req.param('id') ?? '') ?? refuse(404, 'There is no such medication');

/**
 * Looks up the medication first, so that an unknown id is answered with 404 and not with an empty
 * list.
 */
const intakesOf = (call: Call): MedicationIntake[] => {
  const { id } = medicationOf(call);
  return own(call, medicationIntakes)
    .list()
    .filter(({ medicationId }) => medicationId === id);
};

/** By the days that they count for. */
const countedIntakes = (call: Call) => byCalendarDay(intakesOf(call), calendarDay(call));
