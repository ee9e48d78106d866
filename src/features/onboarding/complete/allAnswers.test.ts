import {
  AppMode,
  ContraceptionMethodType,
  Gender,
  MedicalCondition,
  NotificationType,
  UserGoal,
} from '@ambrel/domain';

import type { OnboardingAnswers } from '@/session';
import { completionBody } from './completionBody';

test('a woman’s answers are all sent', () => {
  const answers: Required<OnboardingAnswers> = {
    gender: Gender.FEMALE,
    goal: UserGoal.CONTRACEPTION,
    appMode: AppMode.FULL,
    bleedingDays: ['2026-03-01'],
    lastPeriodStart: '2026-03-01',
    typicalCycleLength: 29,
    typicalPeriodLength: 4,
    pastCycles: [{ startDate: '2026-02-01', periodLength: 4 }],
    medicalConditions: [MedicalCondition.PCOS],
    currentContraception: ContraceptionMethodType.COC,
    hormonalProduct: 'Maxim',
    mutedNotificationTypes: [NotificationType.STREAK_MILESTONE],
    birthDate: '1996-05-04',
  };
  expect(completionBody(answers)).toEqual(answers);
});
