import { apiClient } from '@ambrel/api-client';

import { secureStore } from '@/platform/secureStore';
import { getWidgetData, saveWidgetData } from '@/platform/widget/widgetData';
import { authStorage, useAuthStore } from '@/session';
import { fillHealthStore } from '@/testing/healthStore';
import { signIn, startLocalService } from '@/testing/localService';
import { syncInBackground } from './backgroundSync';

const service = startLocalService();
afterEach(() => jest.restoreAllMocks());

const hoursAgo = (hours: number) => new Date(Date.now() - hours * 60 * 60_000).toISOString();
const records = {
  Steps: [hoursAgo(5), hoursAgo(1)].map((startTime) => ({ startTime, count: 400 })),
  Weight: [{ time: hoursAgo(1), weight: { inKilograms: 61 } }],
};
const inBackground = ['BackgroundAccessPermission', 'Steps', 'Weight'];

const asked = () => service.test.requests.map(({ method, path }) => `${method} ${path}`);
const sent = () =>
  service.test.requests
    .filter(({ path }) => path === '/health-sync/sync')
    .map(({ body }) => (body as { samples: object[] }).samples);

/** The app as the phone starts it for the task: without a screen, and so without anyone signed in yet. */
async function restartWithoutScreen() {
  const { data } = await apiClient.post('/auth/login', {
    email: 'fresh@example.com',
    password: 'ambrel-demo',
  });
  jest.spyOn(secureStore, 'get').mockResolvedValue(data.tokens.refreshToken);
  useAuthStore.getState().clearAuth();
  await authStorage.cacheUserProfile(data.user);
  service.test.requests = [];
}

it('brings back her session and sends the last hours of what she lets in', async () => {
  await signIn('fresh@example.com');
  const off = { preferences: [{ sampleType: 'WEIGHT', direction: 'OFF' }] };
  await apiClient.put('/health-sync/directions', off);
  fillHealthStore({ granted: inBackground, records });
  await restartWithoutScreen();

  expect(await syncInBackground()).toBe(true);
  expect(sent()).toEqual([
    [expect.objectContaining({ type: 'STEPS', timestamp: records.Steps[1]!.startTime })],
  ]);
});

it('sends nothing as long as the service does not say what she switched off', async () => {
  fillHealthStore({ granted: inBackground, records });
  await restartWithoutScreen();
  service.test.fail({ method: 'GET', path: '/health-sync/directions', status: 500 });
  expect(await syncInBackground()).toBe(false);
  expect(sent()).toEqual([]);
});

it.each([
  ['is signed out', inBackground, []],
  ["doesn't allow it in the background", ['Steps'], ['POST /auth/refresh']],
])('reads nothing when she %s', async (_reason, granted, requests) => {
  fillHealthStore({ granted, records, fails: ['Steps'] });
  if (granted !== inBackground) await restartWithoutScreen();
  expect(await syncInBackground()).toBe(true);
  expect(asked()).toEqual(requests);
});

it('leaves nothing on a phone whose session she has ended from elsewhere, though nobody opens the app', async () => {
  await restartWithoutScreen();
  await saveWidgetData({ cycleDay: 12, phase: 'LUTEAL', nextPeriodIn: 16 });
  await signIn('fresh@example.com');
  await apiClient.post('/auth/logout-all');
  useAuthStore.getState().clearAuth();

  await syncInBackground();
  expect(await getWidgetData()).toBeNull();
  expect(await authStorage.getCachedUserProfile()).toBeNull();
});
