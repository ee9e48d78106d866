import { ContraceptionMethodType, Gender, onboardingCompleteSchema, UserGoal } from '@ambrel/domain';
import type { z } from 'zod';

import { changeAccount } from '../accounts/accounts';
import { activeMethod, contraceptionMethods, startMethod } from '../contraception/methods';
import { usualLengths } from '../cycles/usualLengths';
import { body, own, routes, today, type Call } from '../http';
import { forgetPregnancy } from '../pregnancy/forgetPregnancy';
import { changePreferences } from '../settings/preferences';
import { medicalProfiles } from './medicalProfile';
import { writeRememberedPeriods } from './rememberedPeriods';

export function onboardingRoutes() {
  return routes().post('/onboarding/complete', async (call) => {
    const answers = await body(call, onboardingCompleteSchema);
    const { service, account } = call.var;

    writeRememberedPeriods(call, answers, today(call));
    own(call, usualLengths).put('current', {
      cycleLength: answers.typicalCycleLength,
      periodLength: answers.typicalPeriodLength,
    });
    own(call, medicalProfiles).put('current', { conditions: answers.medicalConditions ?? [] });
    startCurrentMethod(call, answers);

    const { appMode, mutedNotificationTypes: muted } = answers;
    changePreferences(service, account.id, {
      ...(appMode && { appMode }),
      ...(muted && { mutedTypes: muted, mutedPushTypes: muted, mutedEmailTypes: muted }),
    });
    const goal = answers.gender === Gender.MALE ? UserGoal.TRACKING : (answers.goal ?? account.goal);
    if (goal !== UserGoal.PREGNANT) forgetPregnancy(call); // one begun on the way here, before she chose anew
    changeAccount(service, account.id, {
      gender: answers.gender,
      goal,
      birthDate: answers.birthDate ?? account.birthDate,
      onboardingCompletedAt: account.onboardingCompletedAt ?? service.now().toISOString(),
    });
    return call.body(null, 204);
  });
}

/** The method that she uses already. When she began with it, nobody has asked. */
function startCurrentMethod(call: Call, answers: z.output<typeof onboardingCompleteSchema>): void {
  const { currentContraception: type, hormonalProduct: product } = answers;
  const methods = own(call, contraceptionMethods);
  if (!type || type === ContraceptionMethodType.NONE || activeMethod(methods)) return;
  startMethod(methods, { type, product, startDate: today(call) });
}
