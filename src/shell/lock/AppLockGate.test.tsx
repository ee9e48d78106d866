import { act, screen } from '@testing-library/react-native';

import { biometrics } from '@/platform/biometrics';
import { askOtherApp } from '@/platform/otherApp';
import { secureStore } from '@/platform/secureStore';
import { authStorage, biometricService } from '@/session';
import { renderApp } from '@/testing/renderApp';
import { Text } from '@/ui';
import { AppLockGate } from './AppLockGate';
import { useAppLockFlag } from './appLockFlag';

const mockListeners = new Set<(state: string) => void>();
jest.mock('@/platform/appState', () => ({
  ...jest.requireActual('@/platform/appState'),
  onAppStateChange: (listener: (state: string) => void) => {
    mockListeners.add(listener);
    return () => mockListeners.delete(listener);
  },
}));

const change = (state: string) => act(async () => mockListeners.forEach((listener) => listener(state)));
const leaveAndReturn = async () => {
  await change('inactive');
  await change('background');
  await change('active');
};

/** Every question waits for the test to answer it, as it does for a finger. */
function questions() {
  const open: ((hasPassed: boolean) => void)[] = [];
  const asked = jest
    .spyOn(biometrics, 'authenticate')
    .mockImplementation(() => new Promise((resolve) => open.push(resolve)));
  return { asked, answer: (hasPassed: boolean) => act(async () => open.shift()!(hasPassed)) };
}

async function renderLocked() {
  jest.spyOn(authStorage, 'isAppLockEnabled').mockResolvedValue(true);
  const phone = questions();
  const app = renderApp(
    <AppLockGate>
      <Text>Her day</Text>
    </AppLockGate>,
  );
  await screen.findByText('App is locked');
  expect(phone.asked).toHaveBeenCalledWith('Unlock Ambrel');
  return { ...phone, ...app };
}

const expectLocked = () => {
  expect(screen.getByText('App is locked')).toBeOnTheScreen();
  expect(screen.queryByText('Her day')).toBeNull();
};
const expectOpen = () => expect(screen.getByText('Her day')).toBeOnTheScreen();

afterEach(() => {
  jest.restoreAllMocks();
  useAppLockFlag.setState({ isOn: null });
});

it('opens without a question while the lock is off', async () => {
  const { asked } = questions();
  renderApp(
    <AppLockGate>
      <Text>Her day</Text>
    </AppLockGate>,
  );
  expect(await screen.findByText('Her day')).toBeOnTheScreen();
  await leaveAndReturn();
  expectOpen();
  expect(asked).not.toHaveBeenCalled();
});

it('stays shut until she has passed, at the start and after each return', async () => {
  const { answer, asked, user } = await renderLocked();
  await answer(false);
  expectLocked();

  await user.press(screen.getByRole('button', { name: 'Unlock' }));
  await answer(true);
  expectOpen();

  await leaveAndReturn();
  expectLocked();
  expect(asked).toHaveBeenCalledTimes(3);
});

it('covers her day as soon as she leaves', async () => {
  const { answer } = await renderLocked();
  await answer(true);
  expect(screen.queryByTestId('cover')).toBeNull();

  await change('background');
  expect(screen.getByTestId('cover')).toBeOnTheScreen();
});

it('asks for her finger when the phone does not say whether the lock is on', async () => {
  jest.spyOn(secureStore, 'get').mockRejectedValue(new Error('The key store is locked'));
  const { asked, answer } = questions();
  renderApp(
    <AppLockGate>
      <Text>Her day</Text>
    </AppLockGate>,
  );
  await screen.findByText('App is locked');
  expectLocked();
  expect(asked).toHaveBeenCalledTimes(1);

  await answer(true);
  expectOpen();
});

it('asks no second time when the question itself sent the app away', async () => {
  const { answer, asked } = await renderLocked();
  await leaveAndReturn(); // the phone reports the return before the answer
  await answer(true);
  expectOpen();

  await leaveAndReturn();
  await change('background');
  await answer(true); // and here after it
  await change('active');
  expectOpen();
  expect(asked).toHaveBeenCalledTimes(2);
});

it('asks once more when such a question was refused, and not for ever', async () => {
  const { answer, asked } = await renderLocked();
  for (let refusal = 0; refusal < 3 && asked.mock.calls.length > refusal; refusal++) {
    await leaveAndReturn();
    await answer(false);
  }
  expectLocked();
  expect(asked).toHaveBeenCalledTimes(2);
});

it('does not lock her out of the settings in which she has just switched the lock on', async () => {
  const { answer, asked } = await renderLocked();
  await answer(true);

  await act(async () => void biometricService.authenticate('Enable App Lock'));
  await leaveAndReturn();
  await answer(true);
  expectOpen();
  expect(asked).toHaveBeenCalledTimes(2);
});

it('keeps a form open while she takes a picture for it', async () => {
  const { answer, asked } = await renderLocked();
  await answer(true);

  const picture = askOtherApp(() => new Promise((resolve) => setTimeout(resolve, 20)));
  await leaveAndReturn();
  await act(() => picture);

  expectOpen();
  expect(asked).toHaveBeenCalledTimes(1);
});
