import { apiClient } from '@ambrel/api-client';
import { act, screen } from '@testing-library/react-native';

import { fillHealthStore } from '@/testing/healthStore';
import { signIn, startLocalService } from '@/testing/localService';
import { renderApp } from '@/testing/renderApp';
import { HealthConnection } from './HealthConnection';

startLocalService();
beforeEach(() => signIn('fresh@example.com'));

it('connects once she allows something, and then says what came in', async () => {
  const time = new Date(Date.now() - 60_000).toISOString();
  const records = {
    HeartRate: [{ startTime: time, samples: [{ time, beatsPerMinute: 80 }] }],
    RestingHeartRate: [{ time, beatsPerMinute: 60 }],
  };
  fillHealthStore({ granted: [], records });
  const { user } = renderApp(<HealthConnection />);
  const connect = await screen.findByRole('button', { name: 'Connect Health' });
  await user.press(connect);
  expect(await screen.findByText('Health data access was not granted.')).toBeOnTheScreen();

  fillHealthStore({ granted: ['HeartRate', 'RestingHeartRate'], records });
  await user.press(connect);
  expect(await screen.findByText('Connected')).toBeOnTheScreen();
  expect(await screen.findByText('Resting heart rate')).toBeOnTheScreen(); // both kinds, by the one name they have
});

it('offers to connect a new phone, though another one has sent readings', async () => {
  const timestamp = new Date().toISOString();
  const steps = { type: 'STEPS', date: timestamp.slice(0, 10), value: 7, unit: 'count', timestamp };
  await apiClient.post('/health-sync/sync', { platform: 'HEALTH_CONNECT', samples: [steps] });
  fillHealthStore({ granted: [] });
  renderApp(<HealthConnection />);
  expect(await screen.findByRole('button', { name: 'Connect Health' })).toBeOnTheScreen();
  await act(async () => {});
});
