import { apiClient, queryClient } from '@ambrel/api-client';
import { addToDay, formatDate } from '@ambrel/domain';
import { act, screen, waitFor } from '@testing-library/react-native';
import { router } from 'expo-router';

import { plainStore } from '@/platform/plainStore';
import { signIn, startLocalService } from '@/testing/localService';
import { renderApp } from '@/testing/renderApp';
import { LogFormBody } from './LogFormBody';
import { LogScreen } from './LogScreen';

const service = startLocalService();
const today = formatDate(new Date());
const yesterday = addToDay(today, -1); // day 11 of her cycle
const start = addToDay(today, -11);
const bleedingOf = async (day: string) => {
  const { bleedingIntensity, isPeriodStart } = (await apiClient.get(`/daily-logs/${day}`)).data;
  return [bleedingIntensity, isPeriodStart];
};

beforeEach(async () => {
  queryClient.clear();
  await signIn('tracking@example.com');
});

it.each([
  ['Keep {{date}} as start', ['LIGHT', false], ['MEDIUM', true]],
  ['Keep {{date}} as regular bleeding', ['LIGHT', true], ['MEDIUM', false]],
  ['Remove bleeding from {{date}}', ['LIGHT', true], [null, false]],
])('two starts too close to each other, and she says "%s"', async (answer, now, before) => {
  const { user } = renderApp(<LogFormBody date={yesterday} />);
  const press = async (name: string) => user.press(await screen.findByRole('button', { name }));
  await press('Bleeding');
  await press('Light');
  await press('Save daily log');
  await press('My period started');
  await press(answer.replace('{{date}}', start));
  await screen.findByRole('button', { name: 'Log saved' });
  expect([await bleedingOf(yesterday), await bleedingOf(start)]).toEqual([now, before]);
});

it('keeps the start of her cycle when she deletes all but the bleeding', async () => {
  const { user } = renderApp(<LogFormBody date={start} />);
  await user.press(await screen.findByRole('button', { name: 'Delete daily log' }));
  await user.press(await screen.findByRole('button', { name: 'Keep bleeding only' }));
  await waitFor(async () => expect((await apiClient.get(`/daily-logs/${start}`)).data.moods).toEqual([]));
  expect(await bleedingOf(start)).toEqual(['MEDIUM', true]);
});

it('does not take a bleeding before her period for its start once she has said so', async () => {
  await signIn('perimenopause@example.com'); // it is due tomorrow
  const { user, unmount } = renderApp(<LogFormBody date={today} />);
  for (const name of ['Bleeding', 'Light', 'Save daily log', 'Just spotting']) {
    await user.press(await screen.findByRole('button', { name }));
  }
  await screen.findByRole('button', { name: 'Log saved' });
  expect(await bleedingOf(today)).toEqual(['LIGHT', false]);
  unmount();
  expect(await plainStore.get('ambrel:log-draft')).toBeNull(); // there is nothing left to bring back
});

it('stays open when the day could not be deleted', async () => {
  service.test.fail({ method: 'DELETE', path: `/daily-logs/${today}`, status: 500 });
  const { user, getPathname } = renderApp(<LogScreen />, '/elsewhere');
  act(() => router.push('/'));
  await user.press(await screen.findByRole('button', { name: 'Delete daily log' }));
  await user.press(await screen.findByRole('button', { name: 'Delete' }));
  expect(await screen.findByText('Could not save log. Please try again.')).toBeOnTheScreen();
  expect(getPathname()).toBe('/');
});

it('stays open for what she writes while the day is being saved', async () => {
  const store = service.test.hold({ method: 'PUT', path: `/daily-logs/${today}` });
  const { user, getPathname } = renderApp(<LogScreen />, '/elsewhere');
  act(() => router.push('/'));
  const press = async (name: string | RegExp) => user.press(await screen.findByRole('button', { name }));
  await press('Sticky');
  await press('Save daily log');
  await press('Creamy');
  store();
  await waitFor(async () =>
    expect((await apiClient.get(`/daily-logs/${today}`)).data.cervicalMucus).toBe('STICKY'),
  );
  await act(() => new Promise((resolve) => setTimeout(resolve, 100)));
  expect(getPathname()).toBe('/');
  expect(screen.queryByRole('button', { name: 'Discard' })).toBeNull();
});
