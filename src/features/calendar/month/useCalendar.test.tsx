import { addToDay, dateOfDay, formatDate } from '@ambrel/domain';
import { act, screen } from '@testing-library/react-native';
import { AppState, Text, type AppStateStatus } from 'react-native';

import { LogFormBody } from '@/features/log';
import { signIn, startLocalService } from '@/testing/localService';
import { renderApp } from '@/testing/renderApp';
import { useCalendar } from './useCalendar';

startLocalService();
const today = formatDate(new Date());
const tomorrow = addToDay(today, 1);

/** As on a tablet, where the log of the chosen day stands beside the month. */
function MonthAndLog() {
  const { selectedDate } = useCalendar();
  return (
    <>
      <Text>{selectedDate}</Text>
      <LogFormBody date={selectedDate!} />
    </>
  );
}

afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

it.each([
  ['moves on to the new day', [], tomorrow],
  ['stays with the day that she is writing about', ['Sticky'], today],
])('%s at midnight', async (_what, answers, shown) => {
  const listeners = new Set<(state: AppStateStatus) => void>();
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_event, listener) => {
    listeners.add(listener);
    return { remove: () => listeners.delete(listener) } as never;
  });
  await signIn('tracking@example.com');
  const { user } = renderApp(<MonthAndLog />);
  await screen.findByRole('button', { name: 'Save daily log' });
  for (const name of answers) await user.press(screen.getByRole('button', { name }));

  const tell = (state: AppStateStatus) => listeners.forEach((listener) => listener(state));
  jest.useFakeTimers({
    now: dateOfDay(tomorrow),
    doNotFake: ['setTimeout', 'clearTimeout', 'setInterval', 'clearInterval'],
  });
  act(() => {
    tell('background');
    tell('active');
  });
  expect(screen.getByText(shown)).toBeOnTheScreen();
});
