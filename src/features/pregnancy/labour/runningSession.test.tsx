/*
 * Checks the same rule for both the kick counter and the contraction timer: when a running session
 * cannot be loaded, they offer a retry and no start button, and a successful retry brings the
 * session back.
 */
import { apiClient, queryClient } from '@ambrel/api-client';
import { screen } from '@testing-library/react-native';

import { signIn, startLocalService } from '@/testing/localService';
import { renderApp } from '@/testing/renderApp';
import { ContractionTimer } from './contractions/ContractionTimer';
import { KickCounter } from './kicks/KickCounter';

const service = startLocalService();
// The query cache is shared by the whole module, and an answer left from one case would hide the
// failure in the next.
beforeEach(() => queryClient.clear());

it.each([
  ['kicks', KickCounter, '/pregnancy/kick-counter/start', '/pregnancy/kick-counter/active'],
  [
    'contractions',
    ContractionTimer,
    '/pregnancy/contractions/start-session',
    '/pregnancy/contractions/active',
  ],
])(
  'never takes %s that could not be loaded for a session to be started',
  async (_, Counter, start, active) => {
    await signIn('pregnant@example.com');
    await apiClient.post(start);
    // Enough failures to outlast repeated attempts; they end only when the faults are emptied
    // below.
    service.test.fail({ method: 'GET', path: active, status: 500, times: 1000 });
    const { user } = renderApp(<Counter />);
    const retry = await screen.findByRole('button', { name: 'Try Again' });
    expect(screen.queryByRole('button', { name: /^Start/ })).toBeNull();

    service.test.faults = [];
    await user.press(retry);
    expect(await screen.findByRole('button', { name: 'End session' })).toBeOnTheScreen();
  },
);
