import { apiClient, type Partnership } from '@ambrel/api-client';
import { SHARING_PRESET_SCOPES } from '@ambrel/domain';
import { fireEvent, screen, waitFor } from '@testing-library/react-native';

import { signIn, startLocalService } from '@/testing/localService';
import { renderApp } from '@/testing/renderApp';
import { PartnerSharingScreen } from './PartnerSharingScreen';

const service = startLocalService();

const flip = (category: string) => fireEvent.press(screen.getByLabelText(category));
const isOn = (category: string) => screen.getByLabelText(category).props.accessibilityState.checked;

async function openSharing() {
  await signIn('tracking@example.com');
  const partner: Partnership = (await apiClient.get('/partners')).data.partners[0];
  const path = `/partners/${partner.id}`;
  const open = () => renderApp(<PartnerSharingScreen />, `/?id=${partner.id}`);
  open();
  await screen.findByText('Tom sees: cycle, predictions, symptoms, mood, pregnancy');
  return { open, path, sharing: { method: 'PATCH', path: `${path}/sharing` } };
}

it('keeps her last choice when the service is slow, also while she looks elsewhere', async () => {
  const { open, path, sharing } = await openSharing();
  service.test.fail({ ...sharing, delayMs: 1000 });
  flip('Symptoms');
  flip('Mood');
  expect(await screen.findByText('Tom sees: cycle, predictions, pregnancy')).toBeOnTheScreen();
  screen.unmount();
  open();
  expect(await screen.findByText(/^Tom sees/)).toHaveTextContent('Tom sees: cycle, predictions, pregnancy');

  const saves = () => service.test.requests.filter(({ method }) => method === 'PATCH');
  await waitFor(() => expect(saves()).toHaveLength(2));
  expect((await apiClient.get(path)).data.sharingScope).toMatchObject({ symptoms: false, moods: false });
  expect(screen.getByText('Tom sees: cycle, predictions, pregnancy')).toBeOnTheScreen();
});

it('leaves a category hidden that she has hidden on her tablet meanwhile', async () => {
  const { path, sharing } = await openSharing();
  await apiClient.patch(sharing.path, { ...SHARING_PRESET_SCOPES.FULL, moods: false });
  flip('Symptoms');
  await waitFor(async () =>
    expect((await apiClient.get(path)).data.sharingScope).toEqual({
      ...SHARING_PRESET_SCOPES.FULL,
      moods: false,
      symptoms: false,
    }),
  );
});

it('returns to what the service accepted last, and says so', async () => {
  const { sharing } = await openSharing();
  flip('Symptoms');
  await waitFor(() => expect(service.test.requests.some(({ method }) => method === 'PATCH')).toBe(true));
  service.test.fail({ ...sharing, status: 500 });
  flip('Mood');

  expect(await screen.findByText("Couldn't save sharing settings")).toBeOnTheScreen();
  expect([isOn('Symptoms'), isOn('Mood')]).toEqual([false, true]);
});
