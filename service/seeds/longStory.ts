import { randomUUID } from 'node:crypto';

import {
  addToDay,
  ConsentType,
  ContraceptionMethodType,
  eachDay,
  Gender,
  HealthPlatform,
  HealthSampleType,
  HealthSyncDirection,
  MedicationCategory,
  MedicationSubcategory,
  PREGNANCY_DAYS,
  PregnancyOutcome,
  ScheduleType,
  Weekday,
} from '@ambrel/domain';

import { contraceptionMethods, startMethod } from '../contraception/methods';
import { dailyLogs } from '../daily-logs/dailyLogs';
import { healthSamples, sampleKey } from '../health-sync/healthSamples';
import { syncStates } from '../health-sync/healthSyncRoutes';
import { babies } from '../postpartum/babyRoutes';
import { pregnancies } from '../pregnancy/pregnancies';
import { acceptConsent, revokeConsent } from '../settings/consents';
import { activeLifeStory, medicationStory, type Course } from './careStory';
import { cycleStory, daysOfHerCycles } from './cycleStory';
import type { Diary } from './diary';

const DAY_OF_CYCLE = 20;
/** The second one holds a pregnancy and the months after it, the fourth a period that she never logged. */
const CYCLES = [28, 430, 27, 95, 29, 28, 27, 28, 30, 26];
const DAYS_PREGNANT = 277;

/** Two years with Ambrel, and something of everything in them. */
export function longStory(diary: Diary): void {
  cycleStory(diary, { dayOfCycle: DAY_OF_CYCLE, lengths: CYCLES, loggedDays: 60 });
  activeLifeStory(diary);
  childStory(diary);
  medicationStory(diary, COURSES);
  wristStory(diary);
  weightStory(diary);

  const { service, owner, today } = diary;
  startMethod(service.store.rows(contraceptionMethods, owner), {
    type: ContraceptionMethodType.IUD_COPPER,
    startDate: addToDay(today, -300),
    expiryDate: addToDay(today, 5 * 365),
  });
  const daysAgo = (days: number) => new Date(service.now().getTime() - days * 86_400_000);
  acceptConsent(service, owner, ConsentType.AI_PROCESSING, daysAgo(90));
  revokeConsent(service, owner, ConsentType.AI_PROCESSING, daysAgo(30));
}

function childStory({ service: { store }, owner, today }: Diary): void {
  const daysSince = DAY_OF_CYCLE - 1 + CYCLES.slice(1).reduce((sum, length) => sum + length, 0);
  const lastPeriod = addToDay(today, -daysSince);
  const birth = addToDay(lastPeriod, DAYS_PREGNANT);
  const [pregnancyId, babyId] = [randomUUID(), randomUUID()];
  store.rows(pregnancies, owner).put(pregnancyId, {
    id: pregnancyId,
    dueDate: addToDay(lastPeriod, PREGNANCY_DAYS),
    endedOn: birth,
    outcome: PregnancyOutcome.BIRTH,
  });
  store.rows(babies, owner).put(babyId, {
    id: babyId,
    name: 'Mats',
    birthDate: birth,
    birthWeightG: 3610,
    birthLengthCm: 52,
    gender: Gender.MALE,
  });
}

const { SUPPLEMENT, MEDICATION } = MedicationCategory;
const { OTHER_SUPPLEMENT, OTHER_MEDICATION, VITAMIN_D, IRON } = MedicationSubcategory;

/** One of each schedule, one that she has only just added, and one that she no longer takes. */
const COURSES: Course[] = [
  {
    name: 'Vitamin D',
    category: SUPPLEMENT,
    subcategory: VITAMIN_D,
    schedule: { type: ScheduleType.DAILY },
    days: 50,
  },
  {
    name: 'Thyroxine',
    category: MEDICATION,
    subcategory: MedicationSubcategory.THYROID,
    schedule: { type: ScheduleType.DAILY_AT_TIME, times: ['07:00'] },
    dosage: '50 µg',
    days: 200,
    forgotten: [2, 16],
  },
  {
    name: 'Iron',
    category: SUPPLEMENT,
    subcategory: IRON,
    schedule: { type: ScheduleType.WEEKDAYS, days: [Weekday.MON, Weekday.WED, Weekday.FRI] },
    days: 60,
  },
  {
    name: 'Evening primrose oil',
    category: SUPPLEMENT,
    subcategory: OTHER_SUPPLEMENT,
    schedule: { type: ScheduleType.CYCLE_BASED, daysOn: 10, daysOff: 18 },
    days: 47,
  },
  {
    name: 'Calcium',
    category: SUPPLEMENT,
    subcategory: OTHER_SUPPLEMENT,
    schedule: { type: ScheduleType.X_PER_DAY, count: 2 },
    days: 30,
    forgotten: [5],
  },
  {
    name: 'Ibuprofen',
    category: MEDICATION,
    subcategory: OTHER_MEDICATION,
    schedule: { type: ScheduleType.AS_NEEDED },
    dosage: '400 mg',
    days: 100,
    taken: [47, 46, 19, 18],
  },
  {
    name: 'Vitamin B12',
    category: MEDICATION,
    subcategory: OTHER_MEDICATION,
    schedule: { type: ScheduleType.RECURRING_INTERVAL, intervalDays: 84 },
    dosage: '1 mg',
    days: 70,
  },
  {
    name: 'Magnesium',
    category: SUPPLEMENT,
    subcategory: OTHER_SUPPLEMENT,
    schedule: { type: ScheduleType.DAILY },
    days: 2,
    forgotten: [1, 2],
  },
  {
    name: 'Zinc',
    category: SUPPLEMENT,
    subcategory: OTHER_SUPPLEMENT,
    schedule: { type: ScheduleType.DAILY },
    days: 120,
    stopped: 40,
  },
];

/** On the scales every third day or so, with a little more before each period. */
function weightStory({ service: { store }, owner, today }: Diary): void {
  const logs = store.rows(dailyLogs, owner);
  for (const [index, date] of eachDay(addToDay(today, -60), addToDay(today, -1)).entries()) {
    const log = logs.get(date);
    const weight = Math.round((64.5 - index * 0.02 + Math.sin(index / 4.5) * 0.5) * 10) / 10;
    if (log && index % 3 === 0) logs.put(date, { ...log, weight, weightKg: weight });
  }
}

/** Her watch measures at night: a little warmer after ovulation. */
function wristStory(diary: Diary): void {
  const { service, owner, today } = diary;
  const samples = service.store.rows(healthSamples, owner);
  for (const [night, { date, daysToOvulation }] of daysOfHerCycles(diary, 60).entries()) {
    const wobble = ((night * 7) % 5) / 50;
    const sample = {
      type: HealthSampleType.WRIST_TEMPERATURE,
      date,
      value: Math.round((daysToOvulation < 0 ? 0.25 : -0.1) * 100 + wobble * 100) / 100,
      unit: 'celsius',
      timestamp: `${date}T04:00:00.000Z`,
    };
    if (night % 9 !== 4) samples.put(sampleKey(sample), sample); // the watch was on its charger
  }
  service.store.rows(syncStates, owner).put(HealthSampleType.WRIST_TEMPERATURE, {
    sampleType: HealthSampleType.WRIST_TEMPERATURE,
    direction: HealthSyncDirection.IMPORT,
    lastSyncAt: `${today}T04:30:00.000Z`,
    platform: HealthPlatform.HEALTH_CONNECT,
  });
}
