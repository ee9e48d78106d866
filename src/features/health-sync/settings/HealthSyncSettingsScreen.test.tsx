import { act, screen, within } from '@testing-library/react-native';

import { fillHealthStore } from '@/testing/healthStore';
import { signIn, startLocalService } from '@/testing/localService';
import { renderApp } from '@/testing/renderApp';
import { HealthSyncSettingsScreen } from './HealthSyncSettingsScreen';

const service = startLocalService();
beforeEach(() => signIn('fresh@example.com'));

const open = async () => {
  const { user } = renderApp(<HealthSyncSettingsScreen />);
  await act(async () => {});
  return (kind: string, direction: string) => user.press(choice(kind, direction));
};
const choice = (kind: string, direction: string) =>
  within(screen.getByLabelText(kind)).getByRole('radio', { name: direction });

const DENIED = 'Health data access was not granted.';

it.each([
  ['Both', ['Steps'], true], // reading something is not writing this
  ['Export', ['MenstruationFlow'], false],
  ['Off', ['Steps'], false],
])('lets her period flow: %s, with access to %s', async (direction, granted, isRefused) => {
  fillHealthStore({ granted });
  const choose = await open();
  expect(choice('Menstrual flow', 'Import')).toBeChecked();

  await choose('Menstrual flow', direction);
  expect(await screen.findByRole('radio', { name: direction, checked: true })).toBeOnTheScreen();
  expect(screen.queryByText(DENIED) !== null).toBe(isRefused);
});

it('goes on showing what holds when a change fails', async () => {
  fillHealthStore({ granted: [] });
  const choose = await open();
  service.test.fail({ method: 'PUT', path: '/health-sync/directions', status: 500 });
  await choose('Steps', 'Off');
  await act(async () => {});
  expect(choice('Steps', 'Import')).toBeChecked();
});
