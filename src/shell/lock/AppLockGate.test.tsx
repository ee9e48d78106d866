import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import * as LocalAuthentication from 'expo-local-authentication';
import type { ReactNode } from 'react';
import { AppState, BackHandler } from 'react-native';

import * as appSwitcher from '@/platform/appSwitcher';
import { biometrics } from '@/platform/biometrics';
import { askOtherApp } from '@/platform/otherApp';
import { useShut } from '@/platform/shut';
import { secureStore } from '@/platform/secureStore';
import { authStorage, biometricService } from '@/session';
import { renderApp } from '@/testing/renderApp';
import { BottomSheet, Text, TextInput, useConfirm, useSnackbar } from '@/ui';
import { AppLockGate } from './AppLockGate';
import { useAppLockFlag } from './appLockFlag';

const listeners = new Set<(state: never) => void>();
beforeEach(() => {
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_event, listener) => {
    listeners.add(listener);
    return { remove: () => listeners.delete(listener) } as never;
  });
});

const change = (state: 'active' | 'inactive' | 'background') =>
  act(async () => {
    AppState.currentState = state;
    listeners.forEach((listener) => listener(state as never));
  });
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

async function renderLocked(children: ReactNode = <Text>Her day</Text>) {
  jest.spyOn(authStorage, 'isAppLockEnabled').mockResolvedValue(true);
  const phone = questions();
  const app = renderApp(<AppLockGate>{children}</AppLockGate>);
  await screen.findByText('App is locked');
  expect(phone.asked).toHaveBeenCalledWith('Unlock Ambrel');
  return { ...phone, ...app };
}

const expectHidden = () => expect(screen.queryByText('Her day', { includeHiddenElements: false })).toBeNull();
const expectLocked = () => {
  expect(screen.getByText('App is locked')).toBeVisible();
  expectHidden();
};
const expectOpen = () => {
  expect(screen.getByText('Her day')).toBeVisible();
  expect(screen.queryByText('App is locked')).toBeNull();
};

afterEach(() => {
  jest.useRealTimers();
  AppState.currentState = 'active';
  listeners.clear();
  jest.restoreAllMocks();
  useAppLockFlag.setState({ isOn: null });
  useShut.setState({ isLocked: false, isAway: false });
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

it('keeps all as she left it, and lets nobody see, press or hear any of it', async () => {
  let app = {} as { toast: ReturnType<typeof useSnackbar>; ask: ReturnType<typeof useConfirm> };
  const Form = () => {
    app = { toast: useSnackbar(), ask: useConfirm() };
    return (
      <>
        <TextInput label="Medication" />
        <BottomSheet visible title="How often?" onClose={() => {}} />
      </>
    );
  };
  const leave = jest.spyOn(BackHandler, 'exitApp').mockImplementation(() => {});
  const { answer, user } = await renderLocked(<Form />);
  await answer(true);
  await user.type(screen.getByLabelText('Medication'), 'Folic ac');
  await act(async () => app.toast.show({ message: 'Saved' }));

  await leaveAndReturn();
  jest.useFakeTimers();
  const wait = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
  await act(async () => {
    app.toast.show({ message: 'Could not save' }); // it comes of what she had begun
    app.ask({ title: 'Delete this day?', actions: [{ label: 'Delete' }] });
  });
  await wait(10_000); // longer than a message stays
  const hers = ['Medication', 'How often?', 'Saved', 'Could not save', 'Delete this day?'];
  const seen = () => hers.filter((text) => screen.queryAllByText(text, { includeHiddenElements: false })[0]);
  expect(seen()).toEqual([]);
  expect(screen.getAllByRole('button', { includeHiddenElements: false })).toHaveLength(1);

  fireEvent(screen.getByText('App is locked'), 'requestClose');
  expect(leave).toHaveBeenCalled();

  await answer(true);
  await wait(1000);
  expect(seen()).toEqual(hers);
  expect(screen.getByLabelText('Medication')).toHaveDisplayValue('Folic ac');
});

it('covers her day as soon as she leaves, and among the open apps', async () => {
  const hide = jest.spyOn(appSwitcher, 'hideInAppSwitcher');
  const { answer } = await renderLocked();
  expect(hide).toHaveBeenLastCalledWith(true);
  await answer(true);
  expectOpen();

  await change('background');
  expectHidden();
});

it('stays covered when she passes after she has left once more', async () => {
  const { answer } = await renderLocked();
  await answer(true);
  await leaveAndReturn();
  await leaveAndReturn();
  await change('background');
  await answer(true);
  expectHidden();

  await change('active');
  expectOpen();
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

it('lets her in where the phone has no lock of its own any more and can ask nobody', async () => {
  jest.spyOn(authStorage, 'isAppLockEnabled').mockResolvedValue(true);
  jest.spyOn(LocalAuthentication, 'cancelAuthenticate').mockResolvedValue();
  const noLock = { success: false, error: 'not_enrolled' } as const;
  jest.spyOn(LocalAuthentication, 'authenticateAsync').mockResolvedValue(noLock);
  renderApp(
    <AppLockGate>
      <Text>Her day</Text>
    </AppLockGate>,
  );
  await screen.findByText('Her day');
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

/** The phone shows no question while the app is away or being left, never answers it, and refuses every other till then. */
function phoneWithoutPatience() {
  let open: { isShown: boolean; answer: (isHers: boolean) => void } | null = null;
  const phone = { isBeingLeft: false, isAsking: () => open?.isShown, giveFinger: () => open?.answer(true) };
  jest.spyOn(LocalAuthentication, 'cancelAuthenticate').mockImplementation(async () => open?.answer(false));
  jest.spyOn(LocalAuthentication, 'authenticateAsync').mockImplementation(async () => {
    if (open) return { success: false, error: 'app_cancel' };
    const isShown = AppState.currentState === 'active' && !phone.isBeingLeft;
    const success = await new Promise<boolean>((answer) => (open = { isShown, answer }));
    open = null;
    return success ? { success } : { success, error: 'user_cancel' };
  });
  return phone;
}

it.each(['background', 'active'] as const)(
  'lets her in who left when the app was hardly %s',
  async (state) => {
    jest.spyOn(authStorage, 'isAppLockEnabled').mockResolvedValue(true);
    const phone = phoneWithoutPatience();
    phone.isBeingLeft = true;
    await change(state);
    renderApp(
      <AppLockGate>
        <Text>Her day</Text>
      </AppLockGate>,
    );
    await screen.findByText('App is locked');
    await change('background');
    phone.isBeingLeft = false;
    await change('active');

    await waitFor(() => expect(phone.isAsking()).toBe(true));
    await act(async () => phone.giveFinger());
    expectOpen();
  },
);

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

  let take = () => {};
  const picture = askOtherApp(() => new Promise<void>((resolve) => (take = resolve)));
  await leaveAndReturn();
  take();
  await act(() => picture);

  expectOpen();
  expect(asked).toHaveBeenCalledTimes(1);
});

it.each([
  ['stays there for long', 3 * 60_000, 0],
  ['leaves once more after it', 0, 10_000],
])('asks for her finger when she takes a picture and %s', async (_what, timeAway, timeBack) => {
  const { answer } = await renderLocked();
  await answer(true);
  const clock = jest.spyOn(Date, 'now');
  const pass = (ms: number) => clock.mockReturnValue(Date.now() + ms);

  let giveUp = () => {};
  void askOtherApp(() => new Promise<void>((resolve) => (giveUp = resolve))); // an answer that the phone has lost
  await change('background');
  pass(timeAway);
  await change('active');
  pass(timeBack);
  await leaveAndReturn();
  expectLocked();
  await answer(true);
  expectOpen();
  await act(async () => giveUp()); // or the next test finds her still in the other app
});
