import { onboardingCompleteSchema } from '@ambrel/domain';

import { saveAccount } from '../accounts/accounts';
import { usualLengths } from '../cycles/usualLengths';
import { body, own, routes, today } from '../http';
import { changePreferences } from '../settings/preferences';
import { medicalProfiles } from './medicalProfile';
import { writeRememberedPeriods } from './rememberedPeriods';

export function onboardingRoutes() {
  return routes().post('/onboarding/complete', async (call) => {
    const { service, account } = call.var;
    const answers = await body(call, onboardingCompleteSchema);

    writeRememberedPeriods(call, answers, today(call));
    own(call, usualLengths).put('current', {
      cycleLength: answers.typicalCycleLength,
      periodLength: answers.typicalPeriodLength,
    });
    own(call, medicalProfiles).put('current', {
      conditions: answers.medicalConditions ?? [],
      contraception: answers.currentContraception ?? null,
      hormonalProduct: answers.hormonalProduct ?? null,
    });

    const { appMode, mutedNotificationTypes: muted } = answers;
    changePreferences(service, account.id, {
      ...(appMode && { appMode }),
      ...(muted && { mutedTypes: muted, mutedPushTypes: muted, mutedEmailTypes: muted }),
    });
    saveAccount(service, {
      ...account,
      gender: answers.gender,
      goal: answers.goal ?? account.goal,
      birthDate: answers.birthDate ?? account.birthDate,
      onboardingCompletedAt: account.onboardingCompletedAt ?? service.now().toISOString(),
    });
    return call.body(null, 204);
  });
}
