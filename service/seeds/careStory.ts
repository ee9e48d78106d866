/*
 * Fills a demo diary with medication, contraception and measured activity, reckoned back from the
 * diary's today. The courses are plain data that one function replays as daily intakes. The pill
 * and the activity go into the daily logs instead, merged into what is there, so they have to run
 * after the story that writes the cycle. The values follow from fixed numbers and not from chance,
 * so the same today gives the same diary.
 */
import type { Medication } from '@ambrel/api-client';
import {
  addToDay,
  ContraceptionMethodType,
  eachDay,
  IntakeStatus,
  MedicationCategory,
  MedicationSubcategory,
  plannedDoses,
  ScheduleType,
} from '@ambrel/domain';

import { contraceptionMethods, startMethod } from '../contraception/methods';
import { dailyLogs, emptyLog } from '../daily-logs/dailyLogs';
import { setOptedIn } from '../gamification/leaderboard';
import {
  addIntake,
  addMedication,
  changeMedication,
  medicationIntakes,
  medications,
} from '../medications/medications';
import type { Diary } from './diary';

/**
 * The day counts all run backwards from today, so a larger number is an earlier day. Forgotten
 * days matter only between the start and the last dose.
 */
export interface Course extends Pick<
  Medication,
  'name' | 'category' | 'subcategory' | 'schedule' | 'dosage'
> {
  /** How long she has been taking it. */
  days: number;
  /** Days ago on which she wrote nothing down. */
  forgotten?: number[];
  /** Days ago on which she took it without a plan. */
  taken?: number[];
  /** How long ago she stopped. */
  stopped?: number;
}

const { SUPPLEMENT, MEDICATION } = MedicationCategory;

/** All are due today. The iron was forgotten yesterday. */
export const EVERYDAY_SUPPLEMENTS: Course[] = [
  {
    name: 'Vitamin D',
    category: SUPPLEMENT,
    subcategory: MedicationSubcategory.VITAMIN_D,
    schedule: { type: ScheduleType.DAILY },
    dosage: '1000 IU',
    days: 45,
    forgotten: [9],
  },
  {
    name: 'Iron',
    category: SUPPLEMENT,
    subcategory: MedicationSubcategory.IRON,
    schedule: { type: ScheduleType.DAILY_AT_TIME, times: ['08:00'] },
    dosage: '14 mg',
    days: 20,
    forgotten: [1, 6],
  },
  {
    name: 'Magnesium',
    category: SUPPLEMENT,
    subcategory: MedicationSubcategory.OTHER_SUPPLEMENT,
    schedule: { type: ScheduleType.CYCLE_BASED, daysOn: 14, daysOff: 14 },
    days: 33,
  },
];

/**
 * One course for an account that hopes for a pregnancy: 40 days back, with a gap four days ago.
 */
export const FOLIC_ACID: Course[] = [
  {
    name: 'Folic acid',
    category: SUPPLEMENT,
    subcategory: MedicationSubcategory.FOLIC_ACID,
    schedule: { type: ScheduleType.DAILY },
    dosage: '400 µg',
    days: 40,
    forgotten: [4],
  },
];

/**
 * No course here has a stop, so all three stay active. How many doses a day gets is left to
 * plannedDoses, which reads the schedule.
 */
export const HORMONE_THERAPY: Course[] = [
  {
    name: 'Estradiol gel',
    category: MEDICATION,
    subcategory: MedicationSubcategory.HORMONE,
    schedule: { type: ScheduleType.DAILY },
    days: 60,
    forgotten: [3, 17],
  },
  {
    name: 'Progesterone',
    category: MEDICATION,
    subcategory: MedicationSubcategory.HORMONE,
    schedule: { type: ScheduleType.CYCLE_BASED, daysOn: 12, daysOff: 16 },
    dosage: '200 mg',
    days: 60,
  },
  {
    name: 'Calcium',
    category: SUPPLEMENT,
    subcategory: MedicationSubcategory.OTHER_SUPPLEMENT,
    schedule: { type: ScheduleType.X_PER_DAY, count: 2 },
    dosage: '500 mg',
    days: 30,
  },
];

/** Takes them day by day until yesterday, or until she stopped. Today's doses are still to come. */
export function medicationStory({ service, owner, today }: Diary, courses: Course[]): void {
  // What remains in course after the story's own fields are taken out is what the medication
  // record is made from.
  for (const { days, forgotten = [], taken = [], stopped, ...course } of courses) {
    const startDate = addToDay(today, -days);
    const records = service.store.rows(medications, owner);
    const medication = addMedication(records, { ...course, startDate }, startDate);
    // A forgotten day gets no intake at all, not one with another status.
    const missedDays = forgotten.map((daysAgo) => addToDay(today, -daysAgo));
    // The last day is the one before today or before the stop: stopped 5 days ago means a last
    // planned dose 6 days ago. Iron, with 20 days and 2 forgotten, is left with 18 days to plan
    // for.
    const doses = eachDay(startDate, addToDay(today, -(stopped ?? 0) - 1))
      .filter((day) => !missedDays.includes(day))
      .flatMap((day) => Array.from({ length: plannedDoses(medication, day) }, () => day));
    // Unplanned days are added past both the plan and the forgotten list, so a day in both would
    // still get an intake.
    [...doses, ...taken.map((daysAgo) => addToDay(today, -daysAgo))].forEach((date) => {
      const intake = { date, status: IntakeStatus.TAKEN, takenAt: `${date}T10:10:00.000Z` };
      addIntake(service.store.rows(medicationIntakes, owner), medication.id, intake);
    });
    // A stop of 0 counts as none, and the course stays active. The changed medication is put back
    // under the same id, so its intakes still belong to it.
    if (stopped) {
      const archived = changeMedication(medication, { isActive: false }, addToDay(today, -stopped));
      records.put(medication.id, archived);
    }
  }
}

/** A daily pill, answered for until yesterday and missed once. */
export function pillStory({ service, owner, today }: Diary, { days }: { days: number }): void {
  const startDate = addToDay(today, -days);
  startMethod(service.store.rows(contraceptionMethods, owner), {
    type: ContraceptionMethodType.COC,
    startDate,
    reminderTime: '21:00',
  });
  const logs = service.store.rows(dailyLogs, owner);
  for (const date of eachDay(startDate, addToDay(today, -1))) {
    // The missed pill lies 11 days back, so a story shorter than that has no gap.
    const contraceptionIntake = { taken: date !== addToDay(today, -11) };
    // Keeps what the log already holds. A day without one starts from an empty log, since she
    // answers for the pill on days with no other entry too.
    logs.put(date, { ...(logs.get(date) ?? emptyLog(date)), contraceptionIntake });
  }
}

/** What her phone measured on the days that she logged, and her place on the leaderboard. */
export function activeLifeStory({ service, owner, today }: Diary): void {
  const logs = service.store.rows(dailyLogs, owner);
  // Both ends are included, so the index runs from 0 to 30. It moves on over days without a log as
  // well.
  for (const [index, date] of eachDay(addToDay(today, -30), today).entries()) {
    const log = logs.get(date);
    // The remainders make the values vary within bounds: on index 4, 7600 % 6000 = 1600 gives 6800
    // steps.
    const measures = {
      steps: 5200 + ((index * 1900) % 6000),
      sleepMinutes: 400 + ((index * 35) % 110),
      exerciseMinutes: (index * 12) % 50,
      waterMl: 1250 + ((index * 250) % 1250),
    };
    // Only days with a log are measured. Creating one here would fill the today that some stories
    // leave empty on purpose.
    if (log) logs.put(date, { ...log, ...measures });
  }
  setOptedIn(service, owner, true);
}
