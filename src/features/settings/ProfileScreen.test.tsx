import { apiClient, queryClient, type PreferencesChange } from '@ambrel/api-client';
import { FeatureKey } from '@ambrel/domain';
import { fireEvent, screen, waitFor } from '@testing-library/react-native';

import { signIn, startLocalService } from '@/testing/localService';
import { renderApp } from '@/testing/renderApp';
import { ProfileScreen } from './ProfileScreen';

const service = startLocalService();
const prefer = (change: PreferencesChange) => apiClient.patch('/preferences', change);

async function openSettings(email = 'tracking@example.com') {
  const { user } = renderApp(<ProfileScreen />);
  await screen.findByText(email);
  await screen.findByText('Timezone');
  return user;
}

const titles = () => screen.getAllByRole('header').map(({ props }) => props.children);

it('shows a man what concerns him, without the groups of features that he has switched off', async () => {
  await signIn('partner@example.com');
  await prefer({ disabledFeatures: [FeatureKey.AI_CHAT, FeatureKey.INSIGHTS, FeatureKey.ESOTERIC] });
  await openSettings('partner@example.com');

  expect(titles()).toEqual([
    'Profile',
    'You',
    'App features',
    'Cycle & Health',
    'Data & Privacy',
    'Appearance',
    'Preferences',
    'Notifications',
    'Partners & Sharing',
    'About',
    'Account',
  ]);
  expect(screen.getByText('Show my calendar')).toBeOnTheScreen();
  for (const absent of ['Track my cycle', 'Astrology', 'Download cycle report', 'Manage contraception']) {
    expect(screen.queryByText(absent)).toBeNull();
  }
});

it.each([
  ['Numerology', false, 'Failed to update preference'],
  ['Articles', true, 'Could not update preferences.'],
])('puts the switch "%s" back when the service refuses, and says so', async (label, isOn, message) => {
  await signIn('tracking@example.com');
  await openSettings();
  const toggle = () => screen.getByLabelText(label);
  expect(toggle().props.accessibilityState.checked).toBe(isOn);

  service.test.fail({ method: 'PATCH', path: '/preferences', status: 500 });
  fireEvent(toggle(), 'valueChange', !isOn);
  expect(await screen.findByText(message)).toBeOnTheScreen();
  expect(toggle().props.accessibilityState.checked).toBe(isOn);

  fireEvent(toggle(), 'valueChange', !isOn);
  await waitFor(() => expect(toggle().props.accessibilityState.checked).toBe(!isOn));
});

it('names the mode after the features that are left', async () => {
  await signIn('tracking@example.com');
  const user = await openSettings();
  const sent = () =>
    service.test.requests.filter(({ method }) => method === 'PATCH').map(({ body }) => body as object);

  fireEvent(screen.getByLabelText('Articles'), 'valueChange', false);
  expect(await screen.findByText('Custom')).toBeOnTheScreen();
  await user.press(screen.getByText('Custom'));
  await user.press(screen.getByText('Simple'));
  await waitFor(() => expect(screen.queryByText('Custom')).toBeNull());
  expect(sent()).toEqual([
    { appMode: 'CUSTOM', disabledFeatures: ['ARTICLES'] },
    { appMode: 'SIMPLE', disabledFeatures: Object.values(FeatureKey) },
  ]);
});

it('withdraws her consent only once she has confirmed it and the service has taken it', async () => {
  await signIn('tracking@example.com');
  const user = await openSettings();
  const toggle = () => screen.getByLabelText('Enable AI-powered features');
  await waitFor(() => expect(toggle().props.accessibilityState.checked).toBe(true));

  service.test.fail({ method: 'DELETE', path: '/gdpr/ai-consent', status: 500 });
  fireEvent(toggle(), 'valueChange', false);
  await user.press(await screen.findByText('Disable'));
  expect(await screen.findByText('Something went wrong')).toBeOnTheScreen();
  expect(toggle().props.accessibilityState.checked).toBe(true);

  fireEvent(toggle(), 'valueChange', false);
  await user.press(await screen.findByText('Disable'));
  await waitFor(() => expect(toggle().props.accessibilityState.checked).toBe(false));
});

it('keeps the page when a refresh fails, and offers another try when nothing has come at all', async () => {
  await signIn('tracking@example.com');
  const user = await openSettings();
  const fail = () => service.test.fail({ method: 'GET', path: '/preferences', status: 500, times: 3 });
  fail();
  await queryClient.refetchQueries({ queryKey: ['preferences'] });
  expect(screen.getByText('Log out')).toBeOnTheScreen();

  fail();
  void queryClient.resetQueries({ queryKey: ['preferences'] });
  await user.press(await screen.findByText('Try Again'));
  expect(await screen.findByText('Timezone')).toBeOnTheScreen();
});
