import { plainStore } from '@/platform/plainStore';
import { secureStore } from '@/platform/secureStore';
import { authStorage } from './authStorage';
import { endSession } from './endSession';

const refuse = () => Promise.reject(new Error('The key store is locked'));

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  jest.restoreAllMocks();
  jest.useRealTimers();
});

it.each([
  ['twice', 2, { token: 'stored', readFailed: false }],
  ['three times', 3, { token: null, readFailed: true }],
])('tries to read the token again when the store refuses %s', async (_times, refusals, read) => {
  const get = jest.spyOn(secureStore, 'get').mockResolvedValue('stored');
  for (let refusal = 0; refusal < refusals; refusal++) get.mockImplementationOnce(refuse);

  const reading = authStorage.getRefreshToken();
  await jest.advanceTimersByTimeAsync(1000);
  expect(await reading).toEqual(read);
});

it('refuses a sign-in whose token cannot be kept', async () => {
  jest.spyOn(secureStore, 'set').mockImplementation(refuse);

  const signIn = authStorage.persistLoginRefreshToken('new');
  const refused = expect(signIn).rejects.toThrow('Refresh token could not be saved to secure storage');
  await jest.advanceTimersByTimeAsync(300);
  await refused;
});

const OF_THE_ACCOUNT = ['ambrel_cached_user', 'ambrel_widget_data', 'health_last_sync_at'];
const OF_THE_DEVICE = ['@ambrel/locale', '@ambrel/theme-prefs', 'ambrel:log-draft'];

it.each([
  ['the end of a session', endSession],
  ['a new sign-in', () => authStorage.persistLoginRefreshToken('new')],
])('%s clears what the last account left, and nothing of the device', async (_what, act) => {
  jest.spyOn(secureStore, 'set').mockResolvedValue();
  for (const key of [...OF_THE_ACCOUNT, ...OF_THE_DEVICE]) await plainStore.set(key, 'something');

  await act();

  for (const key of OF_THE_ACCOUNT) expect(await plainStore.get(key)).toBeNull();
  for (const key of OF_THE_DEVICE) expect(await plainStore.get(key)).toBe('something');
});
