/*
 * Checks over HTTP what one linked user can learn about the other, and how a link comes about. The
 * service is started once for the file, and the last sign-in decides for whom a request acts, so
 * the helpers sign in before they ask. Two of them change what she shares or prefers, and
 * whatHeReads then collects his view from the partner list and four shared endpoints. The sharing
 * tests compare that view before and after she hides something, while the link tests look at
 * statuses and at who may confirm.
 */
import {
  apiClient,
  type CalendarDay,
  type Cycle,
  type NotificationPage,
  type PartnerList,
  type Partnership,
} from '@ambrel/api-client';
import {
  addToDay,
  AppMode,
  CycleStatus,
  FeatureKey,
  PartnerStatus,
  PregnancyOutcome,
  sharingScopeSchema,
  SHARING_PRESET_SCOPES,
} from '@ambrel/domain';

import { signIn, startLocalService } from '@/testing/localService';
import { lastDayOfStories } from '../seeds/storyDays';

const service = startLocalService();

const get = async <Answer>(url: string, params?: object) =>
  (await apiClient.get<Answer>(url, { params })).data;

/** The link between Vera, who has logged something of everything, and Paul. */
async function link(as: 'longtime' | 'paul'): Promise<Partnership> {
  // The session stays with this user after the function returns, so a later request for someone
  // else needs a sign-in of its own.
  await signIn(`${as}@example.com`);
  const { partners = [] } = await get<PartnerList>('/partners');
  // Each of the two finds the link under the other's display name. That name is told for an active
  // link whatever the sharing scope, so the link is still found once she hides everything.
  return partners.find(({ partnerDisplayName }) => partnerDisplayName === (as === 'paul' ? 'Vera' : 'Paul'))!;
}

/** All that Paul can read of Vera. Her name, her face and her gender say whom he is linked with. */
async function whatHeReads() {
  const { id, partnerBirthDate, partnerZodiacSign, partnerMbtiType, partnerGoal } = await link('paul');
  const today = lastDayOfStories(service);
  // Reaches into the past and the future, since recorded days and predictions lie on different
  // sides of today. The cycles endpoint ignores the range.
  const range = { startDate: addToDay(today, -60), endDate: addToDay(today, 30) };
  const read = <Item>(kind: string) => get<Item[]>(`/partners/${id}/${kind}`, range);
  const days = await read<CalendarDay>('calendar');
  // A calendar day comes back even when nothing in it is shared, with null, false or 0 in its
  // fields. Its date is set aside and the day counts only if something else is filled, so a fully
  // hidden calendar shrinks to an empty list.
  return {
    person: [partnerBirthDate, partnerZodiacSign, partnerMbtiType, partnerGoal].filter(Boolean),
    days: days.filter(({ date: _date, ...day }) => Object.values(day).some(Boolean)),
    logs: await read('logs'),
    predictions: await read('predictions'),
    cycles: await read<Cycle>('cycles'),
  };
}

/**
 * Signs in as her because the route changes the caller's own side, and it is her side that holds
 * what he may see. The scope sent replaces the former one as a whole.
 */
const share = async (scope: object) => {
  const { id } = await link('longtime');
  await apiClient.patch(`/partners/${id}/sharing`, scope);
};
const prefer = async (preferences: object) => {
  await signIn('longtime@example.com');
  await apiClient.patch('/preferences', preferences);
};

it.each([
  ['switched partners off', () => prefer({ disabledFeatures: [FeatureKey.PARTNERS] })],
  ['chosen the simple mode', () => prefer({ appMode: AppMode.SIMPLE })],
  ['hidden every category', () => share(sharingScopeSchema.parse({}))],
])('shows him nothing of her once she has %s', async (_what, hide) => {
  // Everything has to be visible first, or the empty lists further down would prove nothing. The
  // kind is compared along with its content so that a failure names which of the five was empty.
  await share(SHARING_PRESET_SCOPES.FULL);
  for (const [kind, told] of Object.entries(await whatHeReads()))
    expect([kind, told]).not.toEqual([kind, []]);

  await hide();
  // The link itself stays active, so the endpoints answer with empty lists and not with a refusal.
  expect(await whatHeReads()).toEqual({ person: [], days: [], logs: [], predictions: [], cycles: [] });
});

it('tells him of no pregnancy that she hides', async () => {
  // A paused cycle gives a pregnancy away, so sharing the cycle alone must not let it through.
  const isPaused = ({ status }: Cycle) => status === CycleStatus.PAUSED;
  await share(SHARING_PRESET_SCOPES.FULL);
  expect((await whatHeReads()).cycles.some(isPaused)).toBe(true);
  await share(SHARING_PRESET_SCOPES.CYCLE_ONLY);
  expect((await whatHeReads()).cycles.some(isPaused)).toBe(false);
});

it('speaks to him no more of a pregnancy that she has lost', async () => {
  const whatHeWasTold = async () => {
    await signIn('partner@example.com');
    return (await get<NotificationPage>('/notifications')).items.map(({ title }) => title);
  };
  expect(await whatHeWasTold()).toContain('Ana is in week 24');
  await signIn('pregnant@example.com');
  await apiClient.post('/pregnancy/end', { outcome: PregnancyOutcome.LOSS });
  // The exact list shows both that the notice about the pregnancy is gone and that the one about
  // somebody else remains.
  expect(await whatHeWasTold()).toEqual(['Mia is in the fertile window']);
});

it('links nobody by her code while she has partners off', async () => {
  await signIn('fresh@example.com');
  const { code } = await get<{ code: string }>('/partners/invite-code');
  await apiClient.patch('/preferences', { disabledFeatures: [FeatureKey.PARTNERS] });

  await signIn('paul@example.com');
  // A function, so that the same code is sent afresh each time: first refused as unknown, then
  // accepted once partners are on again. Switching them off does not renew the code.
  const accept = () => apiClient.post('/partners/accept-invite', { code });
  await expect(accept()).rejects.toMatchObject({ response: { status: 404 } });

  await signIn('fresh@example.com');
  await apiClient.patch('/preferences', { disabledFeatures: [] });
  await signIn('paul@example.com');
  await expect(accept()).resolves.toMatchObject({ status: 200 });
});

it('links nobody by two requests that cross, before one of them has confirmed', async () => {
  await signIn('paul@example.com');
  await apiClient.post('/partners/add', { email: 'fresh@example.com' });
  await signIn('fresh@example.com');
  const { data } = await apiClient.post<Partnership>('/partners/add', { email: 'paul@example.com' });
  // The second request finds the link that the first one made and returns her side of it. It stays
  // pending until she confirms, although both have asked.
  expect(data).toMatchObject({ status: PartnerStatus.PENDING, canConfirm: true });
});
