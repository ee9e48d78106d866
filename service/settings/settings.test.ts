/*
 * Tests preferences, consents, notifications and onboarding through the API client, against a
 * local service started for these tests. Each test signs in first, since the routes answer for the
 * account that is signed in. The one step that goes past the API is the change of the consent
 * version, made directly on the service.
 */
import { apiClient, type UserPreferences } from '@ambrel/api-client';
import {
  addToDay,
  AppMode,
  BleedingIntensity,
  ContraceptionMethodType,
  FeatureKey,
  formatDate,
  Gender,
  NotificationType,
  UserGoal,
} from '@ambrel/domain';

import { signIn, startLocalService } from '@/testing/localService';
import { changeAppState } from './appState';

const service = startLocalService();

const get = async (url: string) => (await apiClient.get(url)).data;
/**
 * Gives back the answer to the patch, which is the full set of preferences and not just the
 * change.
 */
const change = async (preferences: Partial<UserPreferences>) =>
  (await apiClient.patch<UserPreferences>('/preferences', preferences)).data;

describe('the preferences', () => {
  beforeEach(() => signIn('tracking@example.com'));

  it('keep what a change does not name', async () => {
    await change({ quietHoursStart: '22:30', mutedPushTypes: [NotificationType.SYSTEM] });
    await change({ locale: 'de' });
    // Null is a value here and replaces 22:30, while the muted types, which the last two changes
    // leave out, stay.
    expect(await change({ quietHoursStart: null })).toMatchObject({
      quietHoursStart: null,
      mutedPushTypes: [NotificationType.SYSTEM],
      locale: 'de',
    });
  });

  it("speak the device's language until she chooses one", async () => {
    const asked = { headers: { 'Accept-Language': 'ar' } };
    expect((await apiClient.get('/preferences', asked)).data).toHaveProperty('locale', 'ar');
    await change({ locale: 'fr' });
    // The header still asks for Arabic, but the stored language is laid over the detected one and
    // wins.
    expect((await apiClient.get('/preferences', asked)).data).toHaveProperty('locale', 'fr');
  });

  it('let the mode and the switched-off features agree', async () => {
    // Sending only the list sets the mode; below, sending only the mode empties the list.
    expect(await change({ disabledFeatures: [FeatureKey.ESOTERIC] })).toHaveProperty(
      'appMode',
      AppMode.CUSTOM,
    );
    expect(await change({ appMode: AppMode.FULL })).toHaveProperty('disabledFeatures', []);
  });
});

it('asks for consent again when the policy has a new version', async () => {
  await signIn('tracking@example.com');
  expect(await get('/gdpr/consent/status')).toMatchObject({ hasConsent: true });
  // The app state is one row for everybody, so no consent is touched: the accepted version just no
  // longer equals 2.0.
  changeAppState(service, { consentVersion: '2.0' });
  expect(await get('/gdpr/consent/status')).toEqual({ hasConsent: false, currentVersion: '2.0' });
});

it('remembers a consent that was withdrawn', async () => {
  await signIn('tracking@example.com');
  await apiClient.delete('/gdpr/ai-consent');
  expect(await get('/gdpr/ai-consent/status')).toMatchObject({ hasConsent: false });

  await apiClient.post('/gdpr/ai-consent/accept');
  expect(await get('/gdpr/ai-consent/status')).toMatchObject({ hasConsent: true });
  // The renewed consent is a row of its own. The withdrawn one stays behind it, because the order
  // goes by acceptedAt and not by revokedAt.
  expect(await get('/gdpr/consent/history')).toMatchObject([
    { type: 'AI_PROCESSING', revokedAt: null },
    { type: 'AI_PROCESSING', revokedAt: expect.any(String) },
    { type: 'PRIVACY_POLICY', revokedAt: null },
  ]);
});

it('counts, reads and dismisses the notifications of its owner only', async () => {
  await signIn('period@example.com');
  const [foreign] = (await get('/notifications')).items;

  await signIn('tracking@example.com');
  // An id that exists but belongs to another account is answered like an unknown one.
  await expect(apiClient.post(`/notifications/${foreign.id}/read`)).rejects.toMatchObject({
    response: { status: 404 },
  });

  const [newest] = (await get('/notifications')).items;
  expect(await get('/notifications/unread-count')).toEqual({ count: 2 });
  // Dismissing an unread notification takes it out of the count as well, from 2 to 1.
  await apiClient.post(`/notifications/${newest.id}/dismiss`);
  expect(await get('/notifications/unread-count')).toEqual({ count: 1 });
  await apiClient.post('/notifications/read-all');
  expect(await get('/notifications/unread-count')).toEqual({ count: 0 });
});

it('begins her history with the periods that she remembers', async () => {
  await signIn('new@example.com');
  const today = formatDate(new Date());
  const [first, last] = [addToDay(today, -31), addToDay(today, -1)];
  await apiClient.post('/onboarding/complete', {
    gender: Gender.FEMALE,
    bleedingDays: [first, addToDay(first, 1), addToDay(first, 3), last, today], // one day without is no new period
  });

  expect(await get('/auth/me')).toMatchObject({ onboardingCompletedAt: expect.any(String) });
  // The periods began 31 days and 1 day ago, so the first cycle is 30 days long. The bleeding on
  // its fourth day, after one day without, stays part of the first period.
  expect(await get('/cycles')).toMatchObject([{ startDate: first, length: 30 }, { startDate: last }]);
  expect(await get(`/daily-logs/${today}`)).toMatchObject({ bleedingIntensity: BleedingIntensity.MEDIUM });
});

it('forgets the pregnancy that she began among the questions and then took back', async () => {
  await signIn('new@example.com');
  // The pregnancy is stored before the onboarding is complete, so completing it with the goal of
  // tracking has to remove it.
  await apiClient.post('/pregnancy', { dueDate: addToDay(formatDate(new Date()), 100) });
  await apiClient.post('/onboarding/complete', { gender: Gender.FEMALE, goal: UserGoal.TRACKING });
  expect(await get('/pregnancy')).toBeNull();
});

it('goes by the cycle length and the contraception that she names', async () => {
  await signIn('new@example.com');
  const today = formatDate(new Date());
  await apiClient.post('/onboarding/complete', {
    gender: Gender.FEMALE,
    lastPeriodStart: addToDay(today, -3),
    typicalCycleLength: 33,
    currentContraception: ContraceptionMethodType.COC,
  });
  // The last period began 3 days ago and a cycle takes 33 days, so the next one is due in 33 - 3 =
  // 30 days.
  expect(await get('/predictions/current')).toMatchObject({ predictedStart: addToDay(today, 30) });
  expect(await get('/contraception/methods/active')).toMatchObject({ type: ContraceptionMethodType.COC });
});
