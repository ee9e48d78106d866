import type { OnboardingBody } from '@ambrel/api-client';
import { Gender } from '@ambrel/domain';

import type { OnboardingAnswers } from '@/session';

const MAX_PAST_CYCLES = 3;
const MAX_PERIOD_DAYS = 15;
const MAX_BLEEDING_DAYS = 200;

/**
 * The answers as the service takes them: for a man only those that concern him, and of a long history the newest. The
 * stored answers keep all of it, since they restore her marks.
 */
export function completionBody(answers: OnboardingAnswers): OnboardingBody | null {
  const { gender, birthDate, mutedNotificationTypes, appMode } = answers;
  if (!gender) return null;
  const common = { gender, birthDate, mutedNotificationTypes, appMode };
  return present(gender === Gender.FEMALE ? { ...common, ...herHistory(answers) } : common);
}

function herHistory(answers: OnboardingAnswers) {
  const { goal, lastPeriodStart, typicalCycleLength, typicalPeriodLength } = answers;
  const { medicalConditions, currentContraception, hormonalProduct } = answers;
  const pastCycles = answers.pastCycles?.slice(0, MAX_PAST_CYCLES).map(({ startDate, periodLength }) => ({
    startDate,
    periodLength: Math.min(periodLength, MAX_PERIOD_DAYS),
  }));
  const bleedingDays = [...(answers.bleedingDays ?? [])].sort().slice(-MAX_BLEEDING_DAYS);
  return {
    goal,
    lastPeriodStart,
    typicalCycleLength,
    typicalPeriodLength,
    pastCycles: filled(pastCycles),
    bleedingDays: filled(bleedingDays),
    medicalConditions: filled(medicalConditions),
    currentContraception,
    hormonalProduct,
  };
}

const filled = <Item>(list?: Item[]) => (list?.length ? list : undefined);

/** Without the fields that hold nothing. */
const present = <Body extends object>(body: Body): Body =>
  Object.fromEntries(Object.entries(body).filter(([, value]) => value !== undefined && value !== '')) as Body;
