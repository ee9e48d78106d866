import { randomUUID } from 'node:crypto';

import {
  addToDay,
  BleedingIntensity,
  eachDay,
  Gender,
  MoodType,
  PregnancyOutcome,
  SymptomType,
} from '@ambrel/domain';

import { dailyLogs, emptyLog } from '../daily-logs/dailyLogs';
import { babies } from '../postpartum/babyRoutes';
import { moodCheck, moodChecks } from '../postpartum/moodCheckRoutes';
import { pregnancies } from '../pregnancy/pregnancies';
import { cycleStory } from './cycleStory';
import type { Diary } from './diary';

const BABY_AGE = 63;
const DAYS_PREGNANT = 277;

/** Nine weeks after the birth. The first weeks were hard, and now her period seems to be back. */
export function postpartumStory(diary: Diary): void {
  const { service, owner, today } = diary;
  cycleStory(diary, { dayOfCycle: DAYS_PREGNANT + BABY_AGE + 1, lengths: [29, 28, 28], loggedDays: 0 });

  const birth = addToDay(today, -BABY_AGE);
  const [pregnancyId, babyId] = [randomUUID(), randomUUID()];
  service.store.rows(pregnancies, owner).put(pregnancyId, {
    id: pregnancyId,
    dueDate: addToDay(birth, 3),
    endedOn: birth,
    outcome: PregnancyOutcome.BIRTH,
  });
  service.store.rows(babies, owner).put(babyId, {
    id: babyId,
    name: 'Emil',
    birthDate: birth,
    birthWeightG: 3420,
    birthLengthCm: 51,
    gender: Gender.MALE,
  });

  const checks: [daysAgo: number, answers: number[]][] = [
    [34, [1, 1, 1, 2, 2, 1, 2, 1, 2, 3]],
    [20, [1, 1, 2, 1, 2, 1, 2, 2, 2, 3]],
    [5, [0, 1, 2, 1, 2, 2, 3, 2, 3, 3]],
  ];
  for (const [daysAgo, answers] of checks) {
    const check = moodCheck(answers, new Date(`${addToDay(today, -daysAgo)}T09:00:00.000Z`));
    service.store.rows(moodChecks, owner).put(check.id, check);
  }
  keepDiary(diary, birth);
}

function keepDiary({ service, owner, today }: Diary, birth: string): void {
  const logs = service.store.rows(dailyLogs, owner);
  for (const [day, date] of eachDay(birth, addToDay(today, -1)).entries()) {
    logs.put(date, {
      ...emptyLog(date),
      bleedingIntensity: bleeding(day),
      moods: [
        { type: day % 3 ? MoodType.CALM : day < 30 ? MoodType.EMOTIONAL : MoodType.HAPPY, intensity: 5 },
      ],
      symptoms: day % 2 ? [{ type: SymptomType.FATIGUE, severity: day < 30 ? 7 : 4 }] : [],
    });
  }
}

/** Three weeks of recovery, and something new since the day before yesterday. */
function bleeding(day: number): BleedingIntensity | null {
  if (day < 4) return BleedingIntensity.HEAVY;
  if (day < 12) return BleedingIntensity.LIGHT;
  if (day < 21) return BleedingIntensity.SPOTTING;
  return day >= BABY_AGE - 2 ? BleedingIntensity.MEDIUM : null;
}
