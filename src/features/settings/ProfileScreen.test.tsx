import { apiClient, queryClient, type PreferencesChange } from '@ambrel/api-client';
import { FeatureKey, MedicationCategory, MedicationSubcategory, ScheduleType } from '@ambrel/domain';
import { fireEvent, screen, waitFor } from '@testing-library/react-native';

import { signIn, startLocalService } from '@/testing/localService';
import { renderApp } from '@/testing/renderApp';
import { MedicationsBlock } from './health/MedicationsBlock';
import { ProfileScreen } from './ProfileScreen';

const service = startLocalService();
const prefer = (change: PreferencesChange) => apiClient.patch('/preferences', change);

async function openSettings(email = 'tracking@example.com') {
  const { user } = renderApp(<ProfileScreen />);
  await screen.findByText(email);
  await screen.findByText('Timezone');
  await screen.findByText('App features');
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
  ['tracking@example.com', true],
  ['fresh@example.com', false],
])('keeps the way to the links of %s once partners are off: %s', async (email, isKept) => {
  await signIn(email);
  await prefer({ disabledFeatures: [FeatureKey.PARTNERS] });
  await openSettings(email);
  await waitFor(() => expect(titles().includes('Partners & Sharing')).toBe(isKept));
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
  fireEvent.press(toggle());
  expect(await screen.findByText(message)).toBeOnTheScreen();
  expect(toggle().props.accessibilityState.checked).toBe(isOn);

  fireEvent.press(toggle());
  await waitFor(() => expect(toggle().props.accessibilityState.checked).toBe(!isOn));
});

it('names the mode after the features that are left', async () => {
  await signIn('tracking@example.com');
  const user = await openSettings();
  const sent = () =>
    service.test.requests.filter(({ method }) => method === 'PATCH').map(({ body }) => body as object);

  fireEvent.press(screen.getByLabelText('Articles'));
  expect(await screen.findByText('Custom')).toBeOnTheScreen();
  await user.press(screen.getByText('Custom'));
  await user.press(screen.getByText('Simple'));
  await waitFor(() => expect(screen.queryByText('Custom')).toBeNull());
  expect(sent()).toEqual([
    { appMode: 'CUSTOM', disabledFeatures: ['ARTICLES'] },
    { appMode: 'SIMPLE', disabledFeatures: Object.values(FeatureKey) },
  ]);
});

it('calls a contraceptive by its name', async () => {
  await signIn('fresh@example.com');
  const { IUD_HORMONAL } = MedicationSubcategory;
  await apiClient.post('/medications', {
    name: IUD_HORMONAL, // as onboarding stores it
    category: MedicationCategory.CONTRACEPTION,
    subcategory: IUD_HORMONAL,
    schedule: { type: ScheduleType.AS_NEEDED },
  });
  renderApp(<MedicationsBlock />);
  expect(await screen.findByRole('button', { name: 'Hormonal IUD' })).toBeOnTheScreen();
});

it('withdraws her consent only once she has confirmed it and the service has taken it', async () => {
  await signIn('tracking@example.com');
  const user = await openSettings();
  const toggle = () => screen.getByLabelText('Enable AI-powered features');
  await waitFor(() => expect(toggle().props.accessibilityState.checked).toBe(true));

  service.test.fail({ method: 'DELETE', path: '/gdpr/ai-consent', status: 500 });
  fireEvent.press(toggle());
  await user.press(await screen.findByText('Disable'));
  expect(await screen.findByText('Something went wrong')).toBeOnTheScreen();
  expect(toggle().props.accessibilityState.checked).toBe(true);

  fireEvent.press(toggle());
  await user.press(await screen.findByText('Disable'));
  await waitFor(() => expect(toggle().props.accessibilityState.checked).toBe(false));
});

it('leaves what needs no service usable without it, and tries all the rest again at once', async () => {
  await signIn('tracking@example.com');
  for (const path of ['/preferences', '/auth/telegram/status', '/medications/active', '/notifications']) {
    service.test.fail({ method: 'GET', path, status: 500, times: 3 });
  }
  const { user } = renderApp(<ProfileScreen />);
  await screen.findAllByText('Try Again');
  await waitFor(() => expect(queryClient.isFetching()).toBe(0)); // the others fail, too
  for (const usable of ['Log out', 'Language', 'App Lock', 'Color scheme']) {
    expect(screen.getByText(usable)).toBeOnTheScreen();
  }
  expect(screen.queryByText('App features')).toBeNull(); // which of them she uses isn't known

  await user.press(screen.getAllByText('Try Again')[0]!);
  expect(await screen.findByText('Timezone')).toBeOnTheScreen();
  await waitFor(() => expect(screen.queryByText('Try Again')).toBeNull());
});
