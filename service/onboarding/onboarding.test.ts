/*
 * Plays the onboarding through the API and checks what its completion leaves of a pregnancy and of
 * the medications begun before it. The first test completes once per set of answers. The second
 * completes twice, because a repeated answer must not take away what was added in between.
 */
import { apiClient } from '@ambrel/api-client';
import {
  ContraceptionMethodType,
  formatDate,
  Gender,
  MedicationCategory,
  ScheduleType,
} from '@ambrel/domain';

import { signIn, startLocalService } from '@/testing/localService';

startLocalService();

const { COC, POP } = ContraceptionMethodType;
const get = async (url: string) => (await apiClient.get(url)).data;

/** As the step does with each method that she names on the way. */
const name = (method: ContraceptionMethodType, product: string) =>
  apiClient.post('/medications', {
    name: method,
    category: MedicationCategory.CONTRACEPTION,
    subcategory: method,
    schedule: { type: ScheduleType.DAILY },
    product,
  });

// Each row holds the end of the test's name, the answers sent and the products expected to remain.
it.each([
  ['the one that she ended with', { gender: Gender.FEMALE, currentContraception: POP }, ['second POP']],
  ['none, when she named none in the end', { gender: Gender.FEMALE }, []],
  ['none of a man', { gender: Gender.MALE }, []],
])('keeps of what was begun on the way %s', async (_what, answers, products) => {
  await signIn('new@example.com');
  await apiClient.post('/pregnancy', { lmpDate: formatDate(new Date()) });
  // Two entries for POP with a COC between them: a match by method alone finds both, and the later
  // one has to win.
  await name(POP, 'first POP');
  await name(COC, 'COC');
  await name(POP, 'second POP');
  await apiClient.post('/onboarding/complete', answers);

  expect(await get('/pregnancy')).toBeNull();
  // The goal differs between the rows, as a man's becomes TRACKING, so the test just rules out the
  // one that the pregnancy would stand for.
  expect((await get('/auth/me')).goal).not.toBe('pregnant');
  const kept = (await get('/medications')) as { product: string }[];
  expect(kept.map(({ product }) => product)).toEqual(products);
});

it('takes nothing away when the answers arrive once more', async () => {
  await signIn('new@example.com');
  // This first completion marks the account as onboarded. What follows counts as her own, although
  // the second answer names no contraception either.
  await apiClient.post('/onboarding/complete', { gender: Gender.FEMALE });
  await apiClient.post('/pregnancy', { lmpDate: formatDate(new Date()) });
  await name(COC, 'her own');
  await apiClient.post('/onboarding/complete', { gender: Gender.FEMALE });
  expect(await get('/pregnancy')).not.toBeNull();
  expect(await get('/medications')).toHaveLength(1);
});
