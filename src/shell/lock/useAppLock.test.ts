import { act, renderHook, waitFor } from '@testing-library/react-native';

import { biometrics } from '@/platform/biometrics';
import { secureStore } from '@/platform/secureStore';
import { useAppLockFlag } from './appLockFlag';
import { useAppLock } from './useAppLock';

it('turns the lock on and off only for her finger, and keeps it for the next start', async () => {
  const stored = new Map<string, string>();
  jest.spyOn(secureStore, 'get').mockImplementation(async (key) => stored.get(key) ?? null);
  jest.spyOn(secureStore, 'set').mockImplementation(async (key, value) => void stored.set(key, value));
  jest.spyOn(biometrics, 'isAvailable').mockResolvedValue(true);
  const finger = jest.spyOn(biometrics, 'authenticate');
  const afterRestart = async () => {
    act(() => useAppLockFlag.setState({ isOn: null }));
    const { result } = renderHook(useAppLock);
    await waitFor(() => expect(result.current.isLoading).toBe(false));
    return result;
  };

  for (const isOn of [true, false]) {
    const lock = await afterRestart();
    for (const answer of [async () => false, () => Promise.reject(new Error('No sensor'))]) {
      finger.mockImplementationOnce(answer);
      await act(() => lock.current.toggle());
      expect(lock.current.isEnabled).toBe(!isOn);
    }
    finger.mockResolvedValueOnce(true);
    await act(() => lock.current.toggle());
    expect((await afterRestart()).current.isEnabled).toBe(isOn);
  }
});
