/*
 * Follows the refresh token, and what else the phone keeps of an account, through sign-in,
 * renewal, sign-out and a session that ends by itself. The secure store is played by spies that
 * can be slow or refuse, and time is faked, so a wait between two tries passes only when a test
 * moves the clock.
 */
import { lastTime } from '@/platform/lastTime';
import { plainStore, type PlainKey } from '@/platform/plainStore';
import { secureStore } from '@/platform/secureStore';
import * as files from '@/platform/temporaryFile';
import * as widget from '@/platform/widget/redrawWidget';
import { getWidgetData, saveWidgetData } from '@/platform/widget/widgetData';
import { authStorage } from './authStorage';
import { dropOldDraft } from './dropOldDraft';
import { closeSession, leave } from './endSession';

const refuse = () => Promise.reject(new Error('The key store is locked'));
const pause = (ms: number) => new Promise<void>((resolve) => setTimeout(resolve, ms));

beforeEach(() => jest.useFakeTimers());
// `authStorage` outlives a test and can hold a token in memory, so each test ends by removing it.
// The removal may wait on fake timers, which therefore run out before it is awaited and before the
// real ones return.
afterEach(async () => {
  const removed = authStorage.removeRefreshToken();
  await jest.runAllTimersAsync();
  await removed;
  jest.restoreAllMocks();
  jest.useRealTimers();
});

// The third try is the last. `readFailed` tells a store that refused from one that holds no token.
it.each([
  ['twice', 2, { token: 'stored', readFailed: false }],
  ['three times', 3, { token: null, readFailed: true }],
])('tries to read the token again when the store refuses %s', async (_times, refusals, read) => {
  const get = jest.spyOn(secureStore, 'get').mockResolvedValue('stored');
  // The refusals are used up one by one before the standing answer "stored" takes over.
  for (let refusal = 0; refusal < refusals; refusal++) get.mockImplementationOnce(refuse);

  const reading = authStorage.getRefreshToken();
  await jest.advanceTimersByTimeAsync(1000);
  expect(await reading).toEqual(read);
});

describe('on a phone whose secure store is slow', () => {
  let stored: string | null;
  let refusals: number;
  // The change comes only after 100 ms, so that another step can begin in between. Writes and
  // removals draw on the same count of refusals.
  const slowly = async (change: () => void) => {
    await pause(100);
    if (refusals-- > 0) return refuse();
    change();
  };

  beforeEach(() => {
    stored = null;
    refusals = 0;
    jest.spyOn(secureStore, 'get').mockImplementation(async () => stored);
    jest.spyOn(secureStore, 'set').mockImplementation((_key, token) => slowly(() => (stored = token)));
    jest.spyOn(secureStore, 'remove').mockImplementation(() => slowly(() => (stored = null)));
  });

  const { setRefreshToken: renew, removeRefreshToken: signOut } = authStorage;
  const signIn = (token: string) => authStorage.persistLoginRefreshToken(token, 'the next');

  // A function among the steps is started, and a number lets so many milliseconds pass. In the
  // second case the write is refused at 100 ms, so at 200 the sign-out meets it between its two
  // tries.
  it.each([
    { when: 'she signs out during a renewal', steps: [() => renew('renewed'), signOut], token: null },
    {
      when: 'she signs out while a refused write waits for its second try',
      steps: [() => renew('renewed'), 200, signOut],
      refused: 1,
      token: null,
    },
    {
      when: 'the next person signs in while the last token is being removed',
      steps: [signOut, () => signIn('of the next')],
      token: 'of the next',
    },
    {
      when: 'the next person signs in while the last token is being written',
      steps: [() => renew('renewed'), signOut, () => signIn('of the next')],
      refused: 1,
      token: 'of the next',
    },
  ])('the last word counts when $when', async ({ steps, refused = 0, token }) => {
    refusals = refused;
    for (const step of steps) {
      // Not awaited, or the steps would run one after the other and never overlap.
      if (typeof step === 'number') await jest.advanceTimersByTimeAsync(step);
      else void step();
    }
    await jest.advanceTimersByTimeAsync(2000);

    // What is stored and what `authStorage` answers have to agree; a late write could spoil one
    // and not the other.
    expect(stored).toBe(token);
    expect(await authStorage.getRefreshToken()).toEqual({ token, readFailed: false });
  });

  it('goes on with a renewed token that it refuses to store', async () => {
    stored = 'used up';
    refusals = 2;
    const renewal = renew('renewed');
    await jest.advanceTimersByTimeAsync(1000);

    expect(await renewal).toBe(false);
    // Both writes were refused and the store still holds "used up", so this answer can't come from
    // there.
    expect(await authStorage.getRefreshToken()).toEqual({ token: 'renewed', readFailed: false });
  });

  it('refuses a sign-in whose token cannot be kept', async () => {
    refusals = 2;
    // The expectation is attached before the clock moves. Otherwise the promise would be rejected
    // while nobody handles it.
    const refused = expect(signIn('new')).rejects.toThrow(
      'Refresh token could not be saved to secure storage',
    );
    await jest.advanceTimersByTimeAsync(1000);
    await refused;
    // Unlike a renewal, a refused sign-in leaves no token to go on with.
    expect(await authStorage.getRefreshToken()).toEqual({ token: null, readFailed: false });
  });
});

const OF_THE_SESSION: PlainKey[] = [
  'ambrel_cached_user',
  'ambrel_widget_data',
  'calendar:lastPartnerId',
  'health_last_sync_at',
  'push_device',
];
const OF_THE_PHONE: PlainKey[] = ['@ambrel/locale', '@ambrel/theme-prefs'];
/**
 * Belongs to a person rather than a session: it outlasts a session that ended elsewhere, and is
 * still there when she signs in again.
 */
const DRAFT: PlainKey = 'ambrel:log-draft';

const signInAs = (userId: string) => () => authStorage.persistLoginRefreshToken('new', userId);

it.each([
  { what: 'signing out', act: leave, left: OF_THE_PHONE },
  { what: 'a session that ended elsewhere', act: closeSession, left: [...OF_THE_PHONE, DRAFT] },
  { what: 'her next sign-in', act: signInAs('her'), left: [...OF_THE_PHONE, DRAFT] },
  { what: 'the next sign-in of someone else', act: signInAs('him'), left: OF_THE_PHONE },
])('$what leaves only what is not of the account', async ({ act, left }) => {
  jest.spyOn(secureStore, 'set').mockResolvedValue();
  const deleteFiles = jest.spyOn(files, 'deleteAllTemporaryFiles').mockImplementation(() => {});
  // `found` keeps this order, so the lists in `left` have to follow it.
  const all = [...OF_THE_SESSION, ...OF_THE_PHONE, DRAFT];
  for (const key of all) await plainStore.set(key, 'something');
  // A sign-in needs the owner to tell whether the draft is hers, so the filler text is replaced.
  await plainStore.set(DRAFT, JSON.stringify({ userId: 'her', savedAt: Date.now() }));

  lastTime.set('start of her cycle', 20_000);

  await act();

  expect(lastTime.get('start of her cycle')).toBeUndefined();
  // A key without a value becomes an empty list, which `flat` makes vanish.
  const found = await Promise.all(all.map(async (key) => ((await plainStore.get(key)) ? [key] : [])));
  expect(found.flat()).toEqual(left);
  expect(deleteFiles).toHaveBeenCalledTimes(1);
});

it('takes her day off the home screen when her session ends', async () => {
  let shown: unknown;
  jest.spyOn(widget, 'redrawWidget').mockImplementation(async () => {
    // Reads the store at the moment of redrawing: were the widget redrawn before its data is
    // cleared, her old day would be found here.
    shown = await getWidgetData();
  });
  await saveWidgetData({ cycleDay: 12, phase: 'LUTEAL', nextPeriodIn: 16 });
  await closeSession();
  expect(shown).toBeNull();
});

it('drops a draft at the first start after its day, whichever day it was for', async () => {
  await plainStore.set(DRAFT, JSON.stringify({ savedAt: Date.now() }));
  await dropOldDraft();
  expect(await plainStore.get(DRAFT)).not.toBeNull();

  // 25 hours lie beyond a day, whether it is counted in hours or by the calendar.
  jest.setSystemTime(Date.now() + 25 * 60 * 60 * 1000);
  await dropOldDraft();
  expect(await plainStore.get(DRAFT)).toBeNull();
});
