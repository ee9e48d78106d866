/*
 * Checks what happens to the chosen day when the date changes while the month and the log form are
 * on screen. Each case starts on today, presses its answers and then comes back on the next day.
 * An untouched form lets the choice move to tomorrow, while one with a pressed answer keeps it on
 * today.
 */
import { addToDay, formatDate } from '@ambrel/domain';
import { screen } from '@testing-library/react-native';
import { Text } from 'react-native';

import { LogFormBody } from '@/features/log';
import { signIn, startLocalService } from '@/testing/localService';
import { renderApp } from '@/testing/renderApp';
import { returnOn } from '@/testing/returnOn';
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
  const comeBackOn = returnOn();
  await signIn('tracking@example.com');
  const { user } = renderApp(<MonthAndLog />);
  // The form has to be there before an answer can be pressed and before the day changes under it.
  await screen.findByRole('button', { name: 'Save daily log' });
  for (const name of answers) await user.press(screen.getByRole('button', { name }));

  comeBackOn(tomorrow);
  expect(screen.getByText(shown)).toBeOnTheScreen();
});
