/*
 * Runs the sharing screen against a local service whose answers can be held back or made to fail,
 * and checks both the preview text and the PATCH requests that arrive. `openSharing` signs in,
 * opens the first partner and waits for his preview, so that a test flips switches on loaded data.
 * The cases cover choices gathered during a slow save, a change from another device, the return
 * after a failure, and a link not yet agreed on.
 */
import { apiClient, refuseWrites, type Partnership } from '@ambrel/api-client';
import { SHARING_PRESET_SCOPES } from '@ambrel/domain';
import { fireEvent, screen, waitFor } from '@testing-library/react-native';

import { signIn, startLocalService } from '@/testing/localService';
import { renderApp } from '@/testing/renderApp';
import { PartnerSharingScreen } from './PartnerSharingScreen';

const service = startLocalService();
// Lifts the refusal that one test sets, so that it doesn't outlast that test.
afterEach(() => refuseWrites(null));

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

it('sends together what she hides while the service is slow, also while she looks elsewhere', async () => {
  const { open, path, sharing } = await openSharing();
  // Holds the read and the write, so the first three flips gather before anything is stored.
  const read = service.test.hold({ method: 'GET', path });
  const store = service.test.hold(sharing);
  flip('Symptoms');
  flip('Mood');
  expect(await screen.findByText('Tom sees: cycle, predictions, pregnancy')).toBeOnTheScreen();
  screen.unmount();
  open();
  expect(await screen.findByText(/^Tom sees/)).toHaveTextContent('Tom sees: cycle, predictions, pregnancy');
  flip('Predictions');
  read();

  // Zero left on both holds means that the read and the PATCH have each reached the service.
  await waitFor(() => expect(service.test.faults.every(({ times }) => times === 0)).toBe(true));
  const readAgain = service.test.hold({ method: 'GET', path, times: 9 }); // without that, the rest goes out
  flip('Cycle & period');
  flip('Mood');
  store();
  // Five flips make two saves. The first still has the cycle on and the mood off; the second
  // carries the cycle off and the mood on again.
  const [all, none] = [
    { cycle: true, moods: false },
    { cycle: false, moods: true },
  ];
  await waitFor(() => expect(saves()).toEqual([all, none].map((scope) => expect.objectContaining(scope))));
  readAgain();
  expect(await screen.findByText('Tom sees: mood, pregnancy')).toBeOnTheScreen();
  expect((await apiClient.get(path)).data.sharingScope).toMatchObject({
    symptoms: false,
    predictions: false,
  });
});

/**
 * Declared below its first use, which works because the test bodies run after the whole module has
 * loaded.
 */
const saves = () => service.test.requests.filter(({ method }) => method === 'PATCH').map(({ body }) => body);

it('leaves a category hidden that she has hidden on her tablet meanwhile', async () => {
  const { path, sharing } = await openSharing();
  // Goes past the screen, which still shows the mood as shared. A save built from that view would
  // share it again.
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
  // Symptoms must be on its way before the failure is set up, so that the failure meets the two
  // later flips.
  await waitFor(() => expect(saves()).toHaveLength(1));
  service.test.fail({ ...sharing, status: 500 });
  flip('Mood');
  flip('Predictions');

  expect(await screen.findByText("Couldn't save sharing settings")).toBeOnTheScreen();
  // Symptoms was accepted and stays off; the other two go back on.
  expect([isOn('Symptoms'), isOn('Mood'), isOn('Predictions')]).toEqual([false, true, true]);
  expect(screen.queryByText('×2')).toBeNull(); // one message for both

  refuseWrites('The service is being looked after');
  flip('Mood');
  expect(await screen.findByText('×2')).toBeOnTheScreen();
  expect(isOn('Mood')).toBe(true);
});

it('says that he sees nothing before both have agreed', async () => {
  await signIn('longtime@example.com');
  const partners: Partnership[] = (await apiClient.get('/partners')).data.partners;
  // Whatever scope is stored for this link, the preview lists nothing until its status is ACTIVE.
  const asking = partners.find(({ canConfirm }) => canConfirm)!;
  renderApp(<PartnerSharingScreen />, `/?id=${asking.id}`);
  expect(await screen.findByText(/^Jo sees/)).toHaveTextContent('Jo sees nothing');
});
