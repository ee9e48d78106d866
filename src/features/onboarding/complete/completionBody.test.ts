import { AppMode, Gender, MedicalCondition, onboardingCompleteSchema, UserGoal } from '@ambrel/domain';

import { completionBody } from './completionBody';

const aYear = Array.from({ length: 12 }, (_none, month) => ({
  startDate: `2025-${String(12 - month).padStart(2, '0')}-03`,
  periodLength: 20,
}));
const everyDay = Array.from({ length: 240 }, (_none, i) =>
  new Date(Date.UTC(2025, 0, 1 + i)).toISOString().slice(0, 10),
);

test('a long history is sent as far as the service takes it, with the newest days', () => {
  const body = completionBody({
    gender: Gender.FEMALE,
    goal: UserGoal.TRACKING,
    pastCycles: aYear,
    bleedingDays: everyDay.toReversed(),
    medicalConditions: [],
  })!;
  expect(onboardingCompleteSchema.safeParse(body).success).toBe(true);
  expect(body.pastCycles).toEqual(aYear.slice(0, 3).map((cycle) => ({ ...cycle, periodLength: 15 })));
  expect(body.bleedingDays?.at(-1)).toBe(everyDay.at(-1));
  expect(body).not.toHaveProperty('medicalConditions');
});

test('a man is asked for little, and no more is sent', () => {
  const leftOver = { goal: UserGoal.TRACKING, medicalConditions: [MedicalCondition.PCOS] };
  expect(completionBody({ gender: Gender.MALE, appMode: AppMode.FULL, ...leftOver })).toEqual({
    gender: Gender.MALE,
    appMode: AppMode.FULL,
  });
  expect(completionBody({})).toBeNull();
});
