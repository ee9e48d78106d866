/*
 * Tests the log as a screen of its own: what a save sends and keeps, how she leaves with or
 * without changes, and which day is shown. Most tests open it from another screen, because a save
 * or a discard closes it only when there is somewhere to go back to. Writes made straight through
 * apiClient play a second device. The service's record of requests shows what was sent.
 */
import { apiClient, queryClient } from '@ambrel/api-client';
import { addToDay, dateInWords, dateOfDay, formatDate } from '@ambrel/domain';
import { act, screen, waitFor } from '@testing-library/react-native';
import { router } from 'expo-router';
import { BackHandler } from 'react-native';

import { signIn, startLocalService } from '@/testing/localService';
import { renderApp } from '@/testing/renderApp';
import { returnOn } from '@/testing/returnOn';
import { LogScreen } from './LogScreen';

const service = startLocalService();
const today = formatDate(new Date());

beforeEach(async () => {
  queryClient.clear();
  await signIn('period@example.com');
});

const button = (name: string | RegExp) => screen.getByRole('button', { name });
/**
 * Compares the end of the path, so sent('PUT', today) counts saves of the day itself and not posts
 * to its test results.
 */
const sent = (method: string, path: string) =>
  service.test.requests.filter((request) => request.method === method && request.path.endsWith(path));

/** As she does it: from another screen. */
async function openLog(params = {}) {
  // Begins elsewhere and then pushes the log. Tests can tell from the pathname "/elsewhere" that
  // the screen has closed.
  const view = renderApp(<LogScreen />, '/elsewhere');
  act(() => router.push({ pathname: '/', params }));
  await screen.findByRole('button', { name: 'Save daily log' });
  return view;
}

// Between her changes and her save, three writes reach the same day behind the form's back. The
// save may send only what she touched, or it would wipe out the flow, the note and the other mood.
it('saves what she changed, and keeps all that was written into the day while it was open', async () => {
  const { user, getPathname } = await openLog();
  await user.press(button('Show additional fields'));
  await user.press(button('Temperature'));
  // Typed with a comma, and expected back from the service as the number 36.6.
  await user.type(screen.getByPlaceholderText('e.g. 36.5'), '36,6');
  await user.press(button('Moods'));
  await user.press(button('Happy'));

  await apiClient.post('/daily-logs/quick-log', { action: 'period_started', value: 'YES' });
  await apiClient.post('/daily-logs/quick-log', { action: 'mood', value: 'BAD' });
  await apiClient.put(`/daily-logs/${today}`, { notes: 'from her tablet' });
  await user.press(button('Save daily log'));

  await waitFor(() => expect(getPathname()).toBe('/elsewhere'));
  // Happy comes from the form, Sad from the quick log's BAD. That both are there shows that the
  // moods are joined and not replaced.
  expect((await apiClient.get(`/daily-logs/${today}`)).data).toMatchObject({
    bleedingIntensity: 'MEDIUM',
    isPeriodStart: false, // it began yesterday
    notes: 'from her tablet',
    temperature: 36.6,
    moods: [{ type: 'HAPPY' }, { type: 'SAD' }],
  });
});

it('keeps the cycle that she started without a flow when she logs a mood on that day', async () => {
  await signIn('fresh@example.com');
  // Starts the cycle without storing any bleeding for the day. Saving the mood must not be taken
  // as word that no period began.
  await apiClient.post('/cycles', { startDate: today });
  const { user, getPathname } = await openLog();
  await user.press(button('Moods'));
  await user.press(button('Happy'));
  await user.press(button('Save daily log'));

  await waitFor(() => expect(getPathname()).toBe('/elsewhere'));
  expect((await apiClient.get('/cycles/current')).data).toMatchObject({ startDate: today });
});

it('asks before the back button of the phone takes her away from changes', async () => {
  // The spy goes in before the screen opens, so that the handlers which it adds are recorded.
  const listen = jest.spyOn(BackHandler, 'addEventListener');
  const { user, getPathname } = await openLog();
  // Calls the handler that was added last, as the platform asks the newest one first.
  const pressBack = () =>
    act(() => void listen.mock.calls.findLast(([event]) => event === 'hardwareBackPress')?.[1]());
  // An unsaved change is needed here, since without one the screen closes with no question.
  await user.press(await screen.findByRole('button', { name: 'Light' }));

  pressBack();
  expect(getPathname()).toBe('/');
  // Cancel leaves both the screen and the change as they were, which is why the second press of
  // the back button asks again.
  await user.press(button('Cancel'));
  pressBack();
  await user.press(button('Discard'));
  expect(getPathname()).toBe('/elsewhere');
});

// The second column is what the day holds before she opens it: nothing, or a heavy flow. Either
// way, a discarded mood must not come back as a draft.
it.each([
  ['has no log until later', null],
  ['has one', 'HEAVY'],
])('throws away for good what she discards on a day that %s', async (_what, stored) => {
  if (stored) await apiClient.put(`/daily-logs/${today}`, { bleedingIntensity: stored });
  const { user, getPathname } = await openLog();
  await user.press(button('Moods'));
  await user.press(button('Happy'));
  await user.press(button('Back'));
  await user.press(button('Discard'));
  await waitFor(() => expect(getPathname()).toBe('/elsewhere'));

  // Makes sure in both cases that there is a stored log to open. Heavy being selected then tells
  // that the form has loaded, and only after that does the missing mood count.
  await apiClient.put(`/daily-logs/${today}`, { bleedingIntensity: 'HEAVY' });
  act(() => router.push('/'));
  await waitFor(() => expect(button('Heavy')).toBeSelected());
  expect(screen.queryByRole('button', { name: 'Moods, Happy' })).toBeNull();
});

it('changes how heavy it is, and not the start that she has marked on her tablet', async () => {
  await signIn('fresh@example.com');
  const { user, getPathname } = await openLog();
  await user.press(button('Bleeding'));
  // Written while her form is already open, so the form had not loaded this start when she opened
  // it.
  await apiClient.put(`/daily-logs/${today}`, { bleedingIntensity: 'MEDIUM', isPeriodStart: true });
  await user.press(await screen.findByRole('button', { name: 'Light' }));
  await user.press(button('Save daily log'));
  await waitFor(() => expect(getPathname()).toBe('/elsewhere'));
  const { data } = await apiClient.get(`/daily-logs/${today}`);
  // Her LIGHT replaces the MEDIUM from the tablet, while isPeriodStart stays true because she
  // never touched it.
  expect(data).toMatchObject({ bleedingIntensity: 'LIGHT', isPeriodStart: true });
});

it('lets her go while a save is under way, without a question', async () => {
  const { user, getPathname } = await openLog();
  await user.press(await screen.findByRole('button', { name: 'Light' }));
  // Keeps the save unanswered until store() is called, which gives her time to leave in between.
  const store = service.test.hold({ method: 'PUT', path: `/daily-logs/${today}` });
  await user.press(button('Save daily log'));
  await user.press(button('Back'));
  // Checked right after pressing Back, with no Discard before it: a change that is on its way does
  // not count as one to be lost.
  expect(getPathname()).toBe('/elsewhere');
  store();
  // Asks repeatedly, because the held save is finished only some time after it is let go.
  await waitFor(async () =>
    expect((await apiClient.get(`/daily-logs/${today}`)).data?.bleedingIntensity).toBe('LIGHT'),
  );
});

it('posts a test once, however often she saves, and says so when that fails', async () => {
  const { user } = renderApp(<LogScreen />); // the first screen, which stays open after a save
  await user.press(await screen.findByRole('button', { name: 'Show additional fields' }));
  await user.press(button('Test results'));
  await user.press(button('+ Pregnancy test'));

  // Fails only the post of the test. The PUT of the day is a request of its own and still goes
  // through.
  service.test.fail({ method: 'POST', path: `/daily-logs/${today}/test-results`, status: 500 });
  await user.press(button('Save daily log'));
  expect(await screen.findByText('Could not save log. Please try again.')).toBeOnTheScreen();

  // The second save posts the test that failed before. The press on "Log saved" then saves a third
  // time, with the test already stored.
  await user.press(button('Save daily log'));
  await user.press(await screen.findByRole('button', { name: 'Log saved' }));
  // Three saves make three PUTs, the one whose test failed included. Waiting for the third keeps
  // the count of tests below from being taken too early.
  await waitFor(() => expect(sent('PUT', today)).toHaveLength(3));
  await screen.findByRole('button', { name: 'Log saved' });

  const { data } = await apiClient.get(`/daily-logs/${today}`);
  expect(data.testPhotos).toHaveLength(1);
});

describe('left open over night', () => {
  const [yesterday, tomorrow] = [addToDay(today, -1), addToDay(today, 1)];
  afterEach(() => jest.useRealTimers());

  // Each row holds the name, the route's parameters, the answers she gives and the day expected
  // after midnight. A day moves on only if it was today and she has written nothing, even when the
  // link named it.
  it.each([
    ['moves on to the new day', {}, [], tomorrow],
    ['moves on from a day that was today when she opened it', { date: today }, [], tomorrow],
    ['stays with the day that she is writing about', {}, ['Light'], today],
    ['stays with a day of the past', { date: yesterday }, [], yesterday],
  ])('%s', async (_what, params, answers, shown) => {
    const comeBackOn = returnOn();
    const { user } = await openLog(params);
    for (const name of answers) await user.press(await screen.findByRole('button', { name }));
    service.test.setDay(-1); // or her session would have run out
    // Brings the app back with the date one day on. What happens to the form then depends on the
    // parameters and answers of the row.
    comeBackOn(tomorrow);
    // Builds the heading with the same options as DayHeading, so the two have to be changed
    // together.
    const heading = dateInWords(dateOfDay(shown), 'en', { weekday: 'long', month: 'long', day: 'numeric' });
    expect(await screen.findByRole('header', { name: heading })).toBeOnTheScreen();
  });
});

it('opens today for a link to a day that does not exist', async () => {
  // The string has the form of a date, but February has no 30th day. It must be dropped before any
  // request is made for it.
  await openLog({ date: '2026-02-30' });
  expect(sent('GET', '/daily-logs/2026-02-30')).toEqual([]);
  expect(sent('GET', today)).not.toEqual([]);
});
