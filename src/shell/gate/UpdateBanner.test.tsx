import { screen, waitFor } from '@testing-library/react-native';

import { device } from '@/platform/device';
import { plainStore } from '@/platform/plainStore';
import { signIn, startLocalService } from '@/testing/localService';
import { renderApp } from '@/testing/renderApp';
import { Text } from '@/ui';
import { changeAppState } from '../../../service/settings/appState';
import { AppGateProvider, useAppGateContext } from './AppGateProvider';
import { getInstallSource } from './installSource';
import { UpdateBanner } from './UpdateBanner';

const service = startLocalService();
const DAY = 24 * 60 * 60 * 1000;

afterEach(() => jest.restoreAllMocks());

it.each([
  ['com.android.vending', 'googleplay'],
  ['ru.vk.store', 'rustore'],
  ['com.example.files', 'unknown'],
  [null, 'apk'],
])('takes an app installed by %s as coming from %s', (installer, source) => {
  jest.spyOn(device, 'installer').mockReturnValue(installer);
  expect(getInstallSource()).toBe(source);
});

it.each([
  ['never', null, true],
  ['just under two weeks ago', () => Date.now() - 14 * DAY + 60_000, false],
  ['two weeks ago', () => Date.now() - 14 * DAY, true],
  ['at no time that can be read', () => 'yesterday', true],
])('offers a recommended update that she put off %s', async (_when, dismissedAt, isOffered) => {
  if (dismissedAt) await plainStore.set('update_dismissed_at', String(dismissedAt()));
  else await plainStore.remove('update_dismissed_at');
  changeAppState(service, { updateStatus: 'update_recommended' });
  await signIn('tracking@example.com');

  renderApp(
    <AppGateProvider>
      <ServiceAnswer />
      <UpdateBanner />
    </AppGateProvider>,
  );

  await screen.findByText('update_recommended');
  await waitFor(() =>
    expect(screen.queryAllByText('A new version is available')).toHaveLength(isOffered ? 1 : 0),
  );
});

const ServiceAnswer = () => <Text>{useAppGateContext().updateStatus}</Text>;
