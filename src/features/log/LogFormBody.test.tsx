import { apiClient, queryClient, useResetCycleData } from '@ambrel/api-client';
import { formatDate } from '@ambrel/domain';
import { act, screen, waitFor } from '@testing-library/react-native';
import { AppState } from 'react-native';

import { signIn, startLocalService } from '@/testing/localService';
import { renderApp } from '@/testing/renderApp';
import { Button } from '@/ui';
import { logDraft } from './form/logDraft';
import { LogFormBody } from './LogFormBody';

// As it stands beside the calendar of a tablet.

const service = startLocalService();
const today = formatDate(new Date());

beforeEach(async () => {
  queryClient.clear();
  await signIn('tracking@example.com');
});

const press = async (user: { press: ReturnType<typeof renderApp>['user']['press'] }, name: string | RegExp) =>
  user.press(await screen.findByRole('button', { name }));

it('stays after a save, and starts empty after the day was deleted', async () => {
  const { user } = renderApp(<LogFormBody date={today} />);
  await press(user, 'Sticky');
  await press(user, 'Save daily log');
  expect(await screen.findByText('Log saved successfully')).toBeOnTheScreen();

  await press(user, 'Delete daily log');
  await press(user, 'Delete');
  expect(await screen.findByRole('button', { name: 'Moods' })).toBeOnTheScreen(); // without a summary
  expect(screen.getByRole('button', { name: 'Save daily log' })).toBeOnTheScreen();
  expect(screen.queryByRole('button', { name: 'Delete daily log' })).toBeNull();
});

it('starts over with all her changes once everything was deleted', async () => {
  const DeleteAll = () => {
    const { mutate } = useResetCycleData();
    return <Button title="Delete all" onPress={() => mutate()} />;
  };
  const { user } = renderApp(
    <>
      <LogFormBody date={today} />
      <DeleteAll />
    </>,
  );
  await press(user, 'Sticky');
  expect(screen.getByRole('button', { name: /^Moods, / })).toBeOnTheScreen();

  await press(user, 'Delete all');
  expect(await screen.findByRole('button', { name: 'Moods' })).toBeOnTheScreen(); // without a summary
  expect(screen.queryByRole('button', { name: 'Delete daily log' })).toBeNull();
});

it.each([
  ['her settings', '/log-fields', 200],
  ['her calendar', '/calendar', 2200], // later than the form waits for it
])('moves nothing that she can press when %s arrive late', async (_what, path, delayMs) => {
  await signIn('period@example.com');
  service.test.fail({ method: 'GET', path, delayMs });
  renderApp(<LogFormBody date={today} />);
  const buttons = () => screen.queryAllByRole('button').map(({ props }) => props.accessibilityLabel);
  await waitFor(() => expect(buttons()).toContain('Notes'), { timeout: 3000 });

  const pressable = buttons();
  await act(() => new Promise((resolve) => setTimeout(resolve, 500)));
  expect(buttons()).toEqual(pressable);
});

describe('what she changed on a stored day before the app was closed', () => {
  const changeAndClose = async () => {
    const { user, unmount } = renderApp(<LogFormBody date={today} />);
    await press(user, 'Sticky');
    unmount();
    queryClient.clear();
  };

  it('is there again, beside what has been stored since', async () => {
    await changeAndClose();
    await apiClient.put(`/daily-logs/${today}`, { notes: 'from her tablet' });
    renderApp(<LogFormBody date={today} />);
    expect(await screen.findByText('Draft restored')).toBeOnTheScreen();
    expect(screen.getByRole('button', { name: 'Sticky' })).toBeSelected();
    expect(screen.getByRole('button', { name: 'Notes, Logged' })).toBeOnTheScreen();
  });

  it('is kept at once when she turns to another app', async () => {
    const listen = jest.spyOn(AppState, 'addEventListener');
    const { user } = renderApp(<LogFormBody date={today} />);
    await press(user, 'Sticky');
    const write = jest.spyOn(logDraft, 'save');
    act(() => listen.mock.calls.forEach(([event, listener]) => event === 'change' && listener('background')));
    expect(write).toHaveBeenCalledTimes(1);
  });
});

it('says that the answer to its question about a bleeding is lost, while the log itself is saved', async () => {
  const { user } = renderApp(<LogFormBody date={today} />);
  await press(user, 'Bleeding');
  await press(user, 'Light');
  await press(user, 'Save daily log');

  const startPeriod = await screen.findByRole('button', { name: 'My period started' });
  service.test.fail({ method: 'PUT', path: `/daily-logs/${today}`, status: 500 });
  await user.press(startPeriod);
  expect(await screen.findByText('Could not save log. Please try again.')).toBeOnTheScreen();
  expect(await screen.findByRole('button', { name: 'Log saved' })).toBeOnTheScreen();
});

it('offers another try when the day could not be loaded, and never an empty form in its place', async () => {
  service.test.fail({ method: 'GET', path: `/daily-logs/${today}`, status: 403 });
  const { user } = renderApp(<LogFormBody date={today} />);
  expect(await screen.findByText('Could not load your log. Please try again.')).toBeOnTheScreen();

  await press(user, 'Try Again');
  expect(await screen.findByRole('button', { name: /^Moods, / })).toBeOnTheScreen();
  expect((await apiClient.get(`/daily-logs/${today}`)).data.moods).not.toEqual([]);
});
