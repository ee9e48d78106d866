/*
 * Drives the form body against a local service, through the buttons and labels that she would
 * meet, and then asks the service what was really stored. Except where a test signs in somebody
 * else, it runs as the tracking account on today's date. The cases cover two forms of one day,
 * saving and deleting, drafts that outlive the form, slow answers and failed ones. Answers are
 * held or made to fail before the step that asks for them.
 */
import { apiClient, queryClient, useResetCycleData } from '@ambrel/api-client';
import { formatDate } from '@ambrel/domain';
import { act, screen, waitFor } from '@testing-library/react-native';
import { router } from 'expo-router';
import { AppState } from 'react-native';

import { lastTime } from '@/platform/lastTime';
import { useAuthStore } from '@/session';
import { signIn, startLocalService } from '@/testing/localService';
import { renderApp } from '@/testing/renderApp';
import { Button } from '@/ui';
import { logDraft } from './form/logDraft';
import { LogFormBody } from './LogFormBody';

// As it stands beside the calendar of a tablet.

const service = startLocalService();
/**
 * Taken once when the module loads, so the form and the requests in all tests name the same day.
 */
const today = formatDate(new Date());

// The query cache and the remembered values live outside the rendered tree and would carry over
// from one test to the next. Both are emptied before the sign-in.
beforeEach(async () => {
  queryClient.clear();
  lastTime.forget(); // of the woman in the last test
  await signIn('tracking@example.com');
});

/** Nothing is stored, and nothing left of what was. */
const expectEmpty = () =>
  waitFor(() => {
    // A string matches the whole name. With moods stored the button is called "Moods, " and a
    // summary, so plain "Moods" proves that they are gone.
    expect(screen.getByRole('button', { name: 'Moods' })).toBeOnTheScreen(); // without a summary
    expect(screen.getByRole('button', { name: 'Save daily log' })).toBeOnTheScreen();
    // The delete button is shown only for a logged day, so its absence tells that the form no
    // longer counts the day as stored.
    expect(screen.queryByRole('button', { name: 'Delete daily log' })).toBeNull();
  });

/**
 * Waits for the button to appear, so that tests can press things which come only after an answer
 * or in a dialog.
 */
const press = async (user: { press: ReturnType<typeof renderApp>['user']['press'] }, name: string | RegExp) =>
  user.press(await screen.findByRole('button', { name }));

it('is one day in two forms: the older one puts nothing back over what the other has saved', async () => {
  const { user } = renderApp(
    <>
      <LogFormBody date={today} />
      <LogFormBody date={today} />
    </>,
  );
  // Gives the matches of both forms in the order of the tree: [0] belongs to the first form, [1]
  // to the second.
  const inBoth = (name: string) => screen.findAllByRole('button', { name });
  // The first form says Creamy, then the second says Sticky. The later answer has to show in both
  // before anything is saved.
  await user.press((await inBoth('Creamy'))[0]!);
  await user.press((await inBoth('Sticky'))[1]!);
  for (const choice of await inBoth('Sticky')) expect(choice).toBeSelected();

  // Saves through the form in which she chose Creamy. If it had kept its own copy of the answers,
  // CREAMY would overwrite STICKY here.
  await user.press((await inBoth('Save daily log'))[0]!);
  expect(await inBoth('Log saved')).toHaveLength(2);
  expect((await apiClient.get(`/daily-logs/${today}`)).data.cervicalMucus).toBe('STICKY');
});

it('asks first about what a save has made of the day, and no more once it was deleted', async () => {
  const { user } = renderApp(<LogFormBody date={today} />);
  await press(user, 'Bleeding');
  await press(user, 'Heavy');
  await press(user, 'Save daily log');
  await press(user, 'My period started');
  expect(await screen.findByText('Period started')).toBeOnTheScreen();
  // Now that the day counts as a period start, the question about mucus has given way. Its return
  // after the deletion shows that the form has judged the day anew.
  expect(screen.queryByRole('button', { name: 'Sticky' })).toBeNull();

  await press(user, 'Delete daily log');
  await press(user, 'Delete all');
  expect(await screen.findByRole('button', { name: 'Sticky' })).toBeOnTheScreen();
  expect(screen.queryByText('Your period today')).toBeNull();
});

it('stays after a save, and starts empty after the day was deleted', async () => {
  const { user } = renderApp(<LogFormBody date={today} />);
  await press(user, 'Sticky');
  await press(user, 'Save daily log');
  // The form is rendered without standalone, so a save closes nothing and the message stays to be
  // read.
  expect(await screen.findByText('Log saved successfully')).toBeOnTheScreen();

  await press(user, 'Delete daily log');
  // Matches the dialog's button alone, since "Delete daily log" is not the whole string "Delete".
  await press(user, 'Delete');
  await expectEmpty();
});

it('starts over with all her changes once everything was deleted', async () => {
  // Stands beside the form within the same providers, so that its reset works on the query cache
  // which the form reads.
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
  // Left unsaved on purpose: the reset has to clear both this change in the form and what the
  // service had stored.
  await press(user, 'Sticky');
  // Makes sure that stored moods were on the screen first. Otherwise the check for an empty form
  // would prove nothing.
  expect(screen.getByRole('button', { name: /^Moods, / })).toBeOnTheScreen();

  await press(user, 'Delete all');
  await expectEmpty();
});

// With 200 the held answers are let go after 200 ms by a timer. With null they stay held until the
// test has noted the buttons, so the form has to open without them.
it.each([
  ['a little late', 200],
  ['later than the form waits for them', null],
])('moves nothing that she can press when her settings and her calendar come %s', async (_when, delayMs) => {
  // Replaces the account from beforeEach, and does so before the answers are held.
  await signIn('period@example.com');
  const answers = ['/log-fields', '/calendar'].map((path) => service.test.hold({ method: 'GET', path }));
  const answerAll = () => answers.forEach((answer) => answer());
  if (delayMs) setTimeout(answerAll, delayMs);
  renderApp(<LogFormBody date={today} />, '/elsewhere');
  act(() => router.push('/')); // the clock of the first screen stands still
  // Reads the labels in the order of the tree, which makes a button pushed in between visible as a
  // shift.
  const buttons = () => screen.queryAllByRole('button').map(({ props }) => props.accessibilityLabel);
  await waitFor(() => expect(buttons()).toContain('Notes'));

  // For buttons A, B, C this keeps A, B. Afterwards the first two must still be A, B, while new
  // ones may follow behind them.
  const pressable = buttons().slice(0, -1); // all but the one below, on ground of its own
  answerAll();
  // Waits until no query is under way, so that the comparison sees the form with all its answers
  // in.
  await waitFor(() => expect(queryClient.isFetching()).toBe(0));
  expect(buttons().slice(0, pressable.length)).toEqual(pressable);
});

// The first visit fills the query cache, and going back closes the form without clearing it. The
// second visit has to live on that cache while each of the three requests takes 1.5 seconds and
// then fails.
it('opens at once with what is known, however long the service takes to say it again', async () => {
  renderApp(<LogFormBody date={today} />, '/elsewhere');
  act(() => router.push('/'));
  await screen.findByRole('button', { name: 'Save daily log' });
  act(() => router.back());

  for (const path of ['/calendar', '/predictions/current', '/log-fields'])
    service.test.fail({ method: 'GET', path, delayMs: 1500 });
  // Not awaited, because the point is to open the form while these requests are still running.
  void queryClient.invalidateQueries();
  act(() => router.push('/'));
  // Uses getByRole, which does not wait: the save button has to be there in the first drawing,
  // with no placeholder before it.
  expect(screen.getByRole('button', { name: 'Save daily log' })).toBeOnTheScreen();
});

describe('what she changed on a stored day before the app was closed', () => {
  afterEach(() => jest.restoreAllMocks());

  // Plays the closing of the app: the change is made but not saved, the form is unmounted, and the
  // session is cleared from the store.
  const changeAndClose = async () => {
    const { user, unmount } = renderApp(<LogFormBody date={today} />);
    await press(user, 'Sticky');
    unmount();
    useAuthStore.getState().clearAuth();
  };

  // The note is stored after the draft was left, so the form has to lay the draft over a newer
  // day. Sticky comes from the draft and the note from the service.
  it('is there again, beside what has been stored since', async () => {
    await changeAndClose();
    await signIn('tracking@example.com');
    await apiClient.put(`/daily-logs/${today}`, { notes: 'from her tablet' });
    renderApp(<LogFormBody date={today} />);
    expect(await screen.findByText('Draft restored')).toBeOnTheScreen();
    expect(screen.getByRole('button', { name: 'Sticky' })).toBeSelected();
    expect(screen.getByRole('button', { name: 'Notes, Logged' })).toBeOnTheScreen();
  });

  it('is there for nobody else, though the form has never closed', async () => {
    // Set before the form is rendered, since only listeners added after this point are recorded
    // and can be called below.
    const listen = jest.spyOn(AppState, 'addEventListener');
    const { user } = renderApp(<LogFormBody date={today} />);
    await press(user, 'Sticky');
    const write = jest.spyOn(logDraft, 'save');
    // Changes the person while the form stays mounted. LogFormBody keys the day by user and date,
    // so a new form has to take the old one's place.
    await act(() => signIn('longtime@example.com'));
    await waitFor(() => expect(queryClient.isFetching()).toBe(0));
    expect(await screen.findByRole('button', { name: 'Save daily log' })).toBeOnTheScreen();
    // Calls each recorded listener, those of the first form included, as if the app went to the
    // background. None of them may write a draft under the new person's id.
    act(() => listen.mock.calls.forEach(([event, listener]) => event === 'change' && listener('background')));
    const next = useAuthStore.getState().userId;
    expect(write.mock.calls.filter(([{ userId }]) => userId === next)).toEqual([]);
  });

  it('is kept at once when she turns to another app', async () => {
    const listen = jest.spyOn(AppState, 'addEventListener');
    const { user } = renderApp(<LogFormBody date={today} />);
    await press(user, 'Sticky');
    // Set after the answer was given, so it counts only writes from here on. The check follows the
    // event without waiting, which a delayed write would not pass.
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
  // Set only once the first save is through, so the failure meets the second PUT, the one that
  // carries the answer about the period.
  service.test.fail({ method: 'PUT', path: `/daily-logs/${today}`, status: 500 });
  await user.press(startPeriod);
  expect(await screen.findByText('Could not save log. Please try again.')).toBeOnTheScreen();
  // The failed answer must not make the form look unsaved: the bleeding itself reached the service
  // with the first PUT.
  expect(await screen.findByRole('button', { name: 'Log saved' })).toBeOnTheScreen();
});

it('offers another try when the day could not be loaded, and never an empty form in its place', async () => {
  service.test.fail({ method: 'GET', path: `/daily-logs/${today}`, status: 403 });
  const { user } = renderApp(<LogFormBody date={today} />);
  expect(await screen.findByText('Could not load your log. Please try again.')).toBeOnTheScreen();

  // The failure is spent on the first request, so the second try loads the day with the moods that
  // are stored for it.
  await press(user, 'Try Again');
  expect(await screen.findByRole('button', { name: /^Moods, / })).toBeOnTheScreen();
  expect((await apiClient.get(`/daily-logs/${today}`)).data.moods).not.toEqual([]);
});
