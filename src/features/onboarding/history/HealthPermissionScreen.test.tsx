import { screen, waitFor } from '@testing-library/react-native';

import { plainStore } from '@/platform/plainStore';
import { useAuthStore } from '@/session';
import { fillHealthStore } from '@/testing/healthStore';
import { signIn, startLocalService } from '@/testing/localService';
import { renderApp } from '@/testing/renderApp';
import { HealthPermissionScreen } from './HealthPermissionScreen';

startLocalService();

it.each([
  ['Not now', 'another account', undefined],
  ['Continue', 'hers', '1'],
])(
  'asks her also on a phone that another account has connected: %s',
  async (answer, owner, healthGranted) => {
    await signIn('new@example.com');
    fillHealthStore({ granted: ['MenstruationFlow'] });
    await plainStore.set('health_account', 'another account');
    const { user, getPathname, getSearchParams } = renderApp(<HealthPermissionScreen />);
    await screen.findByRole('button', { name: 'Not now' });
    await user.press(screen.getByRole('button', { name: answer }));

    await waitFor(() => expect(getPathname()).toBe('/(onboarding)/cycle-history'));
    expect(getSearchParams().healthGranted).toBe(healthGranted);
    const claim = await plainStore.get('health_account');
    expect(claim === useAuthStore.getState().userId ? 'hers' : claim).toBe(owner);
  },
);
