/*
 * Runs the settings screen against a local service that records requests and can hold or fail
 * them. A test signs somebody in, prepares the stored list where needed, renders the screen and
 * works with the Notes switch. It then checks the switch on the screen, the body of the PUT, or
 * the list read back through the API client. Signing in has to come first, because the stored list
 * belongs to the user.
 */
import { apiClient, queryClient, type LogFieldConfig } from '@ambrel/api-client';
import { fireEvent, screen, waitFor } from '@testing-library/react-native';

import { useAuthStore } from '@/session';
import { signIn, startLocalService } from '@/testing/localService';
import { renderApp } from '@/testing/renderApp';
import { table } from '../../../../service/store';
import { LogFieldSettingsScreen } from './LogFieldSettingsScreen';

const service = startLocalService();
// The query cache outlives a test, so a list left in it could be shown to the next user.
beforeEach(() => queryClient.clear());

const stored = async () => (await apiClient.get<LogFieldConfig[]>('/log-fields')).data;
/**
 * Keeps the order and copies the one config that changes, so the list passed in can still serve as
 * the expected value.
 */
const without = (hidden: string, fields: LogFieldConfig[]) =>
  fields.map((config) => (config.field === hidden ? { ...config, visible: false } : config));
/**
 * Throws while the row is not rendered, so wait for the switch before calling this.
 */
const isOn = () => screen.getByLabelText('Notes').props.accessibilityState.checked;
const switchNotesOff = async () => fireEvent.press(await screen.findByLabelText('Notes'));

it('saves each switch with the whole list, also what he is never asked, and with nothing that the service adds', async () => {
  await signIn('partner@example.com');
  // The extra id stands for what the service adds to a record. The exact comparison of body[0]
  // below fails if it is sent back.
  const records = (await stored()).map((config) => ({ ...config, id: `of ${config.field}` }));
  service.store.rows(table<object[]>('log-fields'), useAuthStore.getState().userId!).put('MALE', records);
  renderApp(<LogFieldSettingsScreen />);
  await switchNotesOff();
  await waitFor(() => expect(isOn()).toBe(false));
  // He gets no Bleeding row, yet the body below must still hold 18 entries, so the hidden ones are
  // saved along with the rest.
  expect(screen.queryByText('Bleeding')).toBeNull();

  const isPut = ({ method }: { method: string }) => method === 'PUT';
  await waitFor(() => expect(service.test.requests.some(isPut)).toBe(true));
  const body = service.test.requests.find(isPut)!.body as { field: string; visible: boolean }[];
  expect(body).toHaveLength(18);
  expect(body[0]).toEqual({ field: 'SEXUAL_ACTIVITY', visible: true, sortOrder: 0 });
  // NOTES is missing here because it was just switched off.
  expect(body.filter(({ visible }) => visible).map(({ field }) => field)).toEqual([
    'SEXUAL_ACTIVITY',
    'SYMPTOMS',
    'MOODS',
    'STRESS',
  ]);
});

it('keeps a field hidden that she has hidden on another device meanwhile', async () => {
  await signIn('tracking@example.com');
  renderApp(<LogFieldSettingsScreen />);
  await screen.findByLabelText('Notes');
  const withoutStress = without('STRESS', await stored());
  // Goes past the screen, whose list was loaded before and still shows STRESS as on. Saving that
  // older list would switch STRESS on again.
  await apiClient.put('/log-fields', withoutStress);

  await switchNotesOff();
  await waitFor(async () => expect(await stored()).toEqual(without('NOTES', withoutStress)));
});

it('offers a field that came after she had chosen hers', async () => {
  await signIn('tracking@example.com');
  // Stores a list without any entry for NOTES, which is different from one with visible false.
  const before = (await stored()).filter(({ field }) => field !== 'NOTES');
  await apiClient.put('/log-fields', before);
  renderApp(<LogFieldSettingsScreen />);
  await screen.findByLabelText('Notes');
  expect(isOn()).toBe(true);
});

it('sends no switch with those that the last person on this phone still waited for', async () => {
  await signIn('tracking@example.com');
  const { unmount } = renderApp(<LogFieldSettingsScreen />);
  await screen.findByLabelText('Notes');
  const answer = service.test.hold({ method: 'GET', path: '/log-fields' });
  await switchNotesOff();
  // Waits until the held GET has been used, so the first person's save is under way when the
  // screen goes away.
  await waitFor(() => expect(service.test.faults[0]!.times).toBe(0));
  unmount();

  await signIn('fresh@example.com');
  const before = await stored();
  renderApp(<LogFieldSettingsScreen />);
  await switchNotesOff();
  await waitFor(async () => expect(await stored()).toEqual(without('NOTES', before)));
  // Released after the check, so the second person's switch has to be saved while the first answer
  // is still held back.
  answer();
});

it('puts a switch back that could not be saved, and says so', async () => {
  await signIn('tracking@example.com');
  renderApp(<LogFieldSettingsScreen />);
  // Matches the PUT alone, so the list itself can still load and the switch can be pressed.
  service.test.fail({ method: 'PUT', path: '/log-fields', status: 500 });
  await switchNotesOff();

  expect(await screen.findByRole('alert')).toBeOnTheScreen();
  expect(isOn()).toBe(true);
});
