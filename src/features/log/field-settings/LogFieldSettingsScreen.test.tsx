import { apiClient, queryClient, type LogFieldConfig } from '@ambrel/api-client';
import { fireEvent, screen, waitFor } from '@testing-library/react-native';

import { signIn, startLocalService } from '@/testing/localService';
import { renderApp } from '@/testing/renderApp';
import { LogFieldSettingsScreen } from './LogFieldSettingsScreen';

const service = startLocalService();
beforeEach(() => queryClient.clear());

const stored = async () => (await apiClient.get<LogFieldConfig[]>('/log-fields')).data;
const without = (hidden: string, fields: LogFieldConfig[]) =>
  fields.map((config) => (config.field === hidden ? { ...config, visible: false } : config));
const isOn = () => screen.getByLabelText('Notes').props.accessibilityState.checked;
const switchNotesOff = async () => fireEvent.press(await screen.findByLabelText('Notes'));

it('saves each switch with the whole list, also what he is never asked', async () => {
  await signIn('partner@example.com');
  renderApp(<LogFieldSettingsScreen />);
  await switchNotesOff();
  await waitFor(() => expect(isOn()).toBe(false));
  expect(screen.queryByText('Bleeding')).toBeNull();

  const isPut = ({ method }: { method: string }) => method === 'PUT';
  await waitFor(() => expect(service.test.requests.some(isPut)).toBe(true));
  const body = service.test.requests.find(isPut)!.body as { field: string; visible: boolean }[];
  expect(body).toHaveLength(18);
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
  await apiClient.put('/log-fields', withoutStress);

  await switchNotesOff();
  await waitFor(async () => expect(await stored()).toEqual(without('NOTES', withoutStress)));
});

it('puts a switch back that could not be saved, and says so', async () => {
  await signIn('tracking@example.com');
  renderApp(<LogFieldSettingsScreen />);
  service.test.fail({ method: 'PUT', path: '/log-fields', status: 500 });
  await switchNotesOff();

  expect(await screen.findByRole('alert')).toBeOnTheScreen();
  expect(isOn()).toBe(true);
});
