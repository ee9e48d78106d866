import { randomUUID } from 'node:crypto';
import { readFileSync } from 'node:fs';
import { join } from 'node:path';

import {
  addToDay,
  eachDay,
  FetalMovement,
  MoodType,
  PREGNANCY_CHECKLIST_ITEMS,
  PREGNANCY_DAYS,
  SymptomType,
} from '@ambrel/domain';

import { dailyLogs, emptyLog } from '../daily-logs/dailyLogs';
import { pictures } from '../pictures/pictures';
import { bumpPhotos } from '../pregnancy/bumpPhotoRoutes';
import { checklistTicks } from '../pregnancy/checklistRoutes';
import { kickSessions } from '../pregnancy/kickRoutes';
import { pregnancies } from '../pregnancy/pregnancies';
import { cycleStory } from './cycleStory';
import type { Diary } from './diary';

const DAYS_PREGNANT = 164; // the middle of week 24
const WEIGHT_BEFORE = 62;
const PHOTO_WEEKS = [10, 14, 18, 23];

/** Pregnant in week 24 and doing well: she weighs herself once a week and is a little behind with her list. */
export function pregnancyStory(diary: Diary): void {
  const { service, owner, today } = diary;
  cycleStory(diary, { dayOfCycle: DAYS_PREGNANT + 1, lengths: [28, 29, 28, 28], loggedDays: 0 });

  const start = addToDay(today, -DAYS_PREGNANT);
  const pregnancyId = randomUUID();
  service.store.rows(pregnancies, owner).put(pregnancyId, {
    id: pregnancyId,
    dueDate: addToDay(start, PREGNANCY_DAYS),
    endedOn: null,
    outcome: null,
  });

  keepDiary(diary, start);
  countKicks(diary, pregnancyId);

  const ticks = service.store.rows(checklistTicks, owner);
  for (const { id: itemId, week } of PREGNANCY_CHECKLIST_ITEMS) {
    if (week > 20 || itemId === 'baby-registry') continue;
    const id = `${pregnancyId}/${itemId}`;
    ticks.put(id, { id, itemId, pregnancyId, completedAt: `${addToDay(start, week * 7)}T10:00:00.000Z` });
  }
  for (const week of PHOTO_WEEKS) {
    const id = randomUUID();
    const createdAt = `${addToDay(start, week * 7 - 3)}T17:30:00.000Z`;
    service.store.rows(bumpPhotos, owner).put(id, { id, pregnancyId, week, createdAt });
    service.store.rows(pictures, owner).put(id, {
      type: 'image/png',
      content: readFileSync(join(__dirname, `bump-photos/week-${week}.png`), 'base64'),
    });
  }
}

function keepDiary({ service, owner, today }: Diary, start: string): void {
  const logs = service.store.rows(dailyLogs, owner);
  for (const [day, date] of eachDay(start, addToDay(today, -1)).entries()) {
    const isWeighing = day % 7 === 2;
    if (!isWeighing && day < DAYS_PREGNANT - 45) continue;

    // little in the first weeks, then half a kilogram a week
    const weight = Math.round((WEIGHT_BEFORE + 7.8 * (day / DAYS_PREGNANT) ** 1.4) * 10) / 10;
    logs.put(date, {
      ...(logs.get(date) ?? emptyLog(date)),
      ...(isWeighing && {
        weightKg: weight,
        weight,
        bloodPressureSys: 112 + (day % 5),
        bloodPressureDia: 71,
      }),
      fetalMovement: day > 130 ? (day % 3 ? FetalMovement.FELT : FetalMovement.ACTIVE) : null,
      moods: [{ type: day % 4 ? MoodType.HAPPY : MoodType.SENSITIVE, intensity: 6 }],
      symptoms: day % 5 ? [] : [{ type: SymptomType.BACK_PAIN_LOWER, severity: 3 }],
    });
  }
}

function countKicks({ service, owner, today }: Diary, pregnancyId: string): void {
  for (const [daysAgo, kickCount, minutes] of [
    [6, 7, 120],
    [3, 10, 74],
    [1, 10, 48],
  ] as const) {
    const id = randomUUID();
    const startedAt = new Date(`${addToDay(today, -daysAgo)}T18:00:00.000Z`);
    service.store.rows(kickSessions, owner).put(id, {
      id,
      pregnancyId,
      startedAt: startedAt.toISOString(),
      endedAt: new Date(startedAt.getTime() + minutes * 60_000).toISOString(),
      kickCount,
      targetCount: 10,
      targetMinutes: 120,
      completed: kickCount >= 10,
    });
  }
}
