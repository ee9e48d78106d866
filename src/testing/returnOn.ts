import { dateOfDay } from '@ambrel/domain';
import { act } from '@testing-library/react-native';
import { AppState, type AppStateStatus } from 'react-native';

/** Call it before anything renders. It answers what lets her come back to the app at the midnight of a day. */
export function returnOn(): (day: string) => void {
  const listeners = new Set<(state: AppStateStatus) => void>();
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_event, listener) => {
    listeners.add(listener);
    return { remove: () => listeners.delete(listener) } as never;
  });
  const tell = (state: AppStateStatus) => listeners.forEach((listener) => listener(state));
  return (day) => {
    jest.useFakeTimers({
      now: dateOfDay(day),
      doNotFake: ['setTimeout', 'clearTimeout', 'setInterval', 'clearInterval', 'performance'],
    });
    act(() => {
      tell('background');
      tell('active');
    });
  };
}
