/*
 * Turns the answers of the onboarding into records: periods, usual lengths, conditions, the
 * current method, preferences and the account itself. The request may arrive again, and
 * onboardingCompletedAt tells the first time from a repeat. The first time also clears away other
 * methods and a pregnant goal that the answers don't confirm.
 */
import {
  ContraceptionMethodType,
  Gender,
  MedicationCategory,
  onboardingCompleteSchema,
  UserGoal,
} from '@ambrel/domain';
import type { z } from 'zod';

import { changeAccount } from '../accounts/accounts';
import { activeMethod, contraceptionMethods, startMethod } from '../contraception/methods';
import { usualLengths } from '../cycles/usualLengths';
import { body, own, routes, today, type Call } from '../http';
import { medications } from '../medications/medications';
import { forgetPregnancy } from '../pregnancy/forgetPregnancy';
import { changePreferences } from '../settings/preferences';
import { medicalProfiles } from './medicalProfile';
import { writeRememberedPeriods } from './rememberedPeriods';

export function onboardingRoutes() {
  return routes().post('/onboarding/complete', async (call) => {
    const answers = await body(call, onboardingCompleteSchema);
    const { service, account } = call.var;

    writeRememberedPeriods(call, answers, today(call));
    // One fixed key holds one record, so a repeated answer replaces the lengths and the
    // conditions.
    own(call, usualLengths).put('current', {
      cycleLength: answers.typicalCycleLength,
      periodLength: answers.typicalPeriodLength,
    });
    own(call, medicalProfiles).put('current', { conditions: answers.medicalConditions ?? [] });
    startCurrentMethod(call, answers);

    const { appMode, mutedNotificationTypes: muted } = answers;
    // Answers that were not given are left out of the change altogether. Muted types apply to all
    // three lists alike.
    changePreferences(service, account.id, {
      ...(appMode && { appMode }),
      ...(muted && { mutedTypes: muted, mutedPushTypes: muted, mutedEmailTypes: muted }),
    });
    const isNew = account.onboardingCompletedAt === null; // and not an answer that arrives once more
    // With a goal of PREGNANT and none in the answers, a first completion ends at null and the
    // pregnancy goes. A repeat keeps PREGNANT, so the pregnancy stays too.
    const ownGoal = isNew && account.goal === UserGoal.PREGNANT ? null : account.goal;
    const goal = answers.gender === Gender.MALE ? UserGoal.TRACKING : (answers.goal ?? ownGoal);
    if (goal !== UserGoal.PREGNANT) forgetPregnancy(call); // one begun on the way here, and taken back
    if (isNew) forgetOtherMethods(call, answers);
    // The first completion time is kept on a repeat, which is what makes isNew false from then on.
    // A birth date left out keeps the known one.
    changeAccount(service, account.id, {
      gender: answers.gender,
      goal,
      birthDate: answers.birthDate ?? account.birthDate,
      onboardingCompletedAt: account.onboardingCompletedAt ?? service.now().toISOString(),
    });
    return call.body(null, 204);
  });
}

type Answers = z.output<typeof onboardingCompleteSchema>;

/** Each method that she named on the way began as a medication. The one that she ended with stays, and once. */
function forgetOtherMethods(call: Call, { currentContraception }: Answers): void {
  const all = own(call, medications);
  const methods = all.list().filter(({ category }) => category === MedicationCategory.CONTRACEPTION);
  // These medications carry the method type as their name. The last match wins when a method was
  // named twice.
  const current = methods.findLast(({ name }) => name === currentContraception);
  // Without a current method the id compared with is undefined, so all contraceptives are removed.
  // Medications of other categories are not in this list.
  for (const { id } of methods) if (id !== current?.id) all.remove(id);
}

/** The method that she uses already. When she began with it, nobody has asked. */
function startCurrentMethod(call: Call, answers: Answers): void {
  const { currentContraception: type, hormonalProduct: product } = answers;
  const methods = own(call, contraceptionMethods);
  // An active method blocks a second start, so a repeated answer neither doubles it nor moves its
  // start to today.
  if (!type || type === ContraceptionMethodType.NONE || activeMethod(methods)) return;
  startMethod(methods, { type, product, startDate: today(call) });
}
